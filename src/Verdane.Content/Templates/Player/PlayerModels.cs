/*
 * Places one skeleton on the body and builds a male and a female model on it, each under its own
 * child. The bones, hand data and hit boxes are made once and shared, so switching bodies leaves
 * them in place. Each model then gets its outfit equipper, damage modifiers and material styles,
 * and a single PlayerModelsController receives both. The result carries that controller together
 * with the shared figure.
 */
namespace Verdane.Content.Templates;

/// <summary>The two bodies of a player or a menu character, each with its whole wardrobe, on one skeleton.</summary>
public static class PlayerModels
{
    /// <summary>
    /// The bones go on <paramref name="body"/>, so that is where its animation belongs. Menu characters get no hit boxes.
    /// </summary>
    public static PlacedPlayerModels Add(SceneObject body, bool isMenuModel)
    {
        var figure = HumanRig.Standard.AddTo(body);
        // For a menu character the list is empty, and the later steps rely on that: the search for
        // a head hit box gives null and falls back on the head bone, while the collider and
        // modifier lists come out empty.
        var hitboxes = isMenuModel ? [] : AddHitboxes(figure.Bones);
        // Both models receive these same two objects, so a change to a hand's data shows on either
        // body.
        var right = Hand(figure, FigureSockets.RightHand, BodyBone.RightHand, BodyBone.RightForearm);
        var left = Hand(figure, FigureSockets.LeftHand, BodyBone.LeftHand, BodyBone.LeftForearm);
        var head = figure.Bones[BodyBone.Head];

        ModelReferences AddModel(PlayerModelType type, Survivor survivor)
        {
            var root = body.Child(survivor.Name);
            var placed = survivor.AddTo(root, figure);
            // The portrait is a delegate and not a finished picture, so it is made from the
            // garments that are active when it is drawn and not from those at assembly.
            var model = root.Add(new CharacterModel
            {
                playerModelType = type,
                avatar = figure.Bones,
                takePortrait = () => SurvivorPortrait.Of(survivor, placed),
                head = head,
                handDataRight = right,
                handDataLeft = left,
                rightHand = right.handTransform,
                headHitbox = hitboxes.Find(hitbox => hitbox.BodyPart == SimplifiedBodyPart.Head)?.Transform ?? head,
                Hitboxes = hitboxes.ConvertAll(hitbox => hitbox.Collider),
            });
            // The model has to be on its root by now, because Dress puts the equipper on the
            // model's object.
            return new ModelReferences(
                model,
                Dress(model, placed, isMenuModel),
                root.Add(new DamageModifierController { modifiersConfig = PlayerBalance.BodyParts, bodyPartsModifiers = [.. hitboxes] }),
                root.Add(new CharacterMaterialStyleChanger
                {
                    shouldLoadLocalDataOnStart = isMenuModel,
                    characterStyleCategoryVariants = CharacterStyles.Materials,
                }));
        }

        // The initializer runs before body.Add, so both models are complete by the time the
        // controller joins the body.
        var controller = body.Add(new PlayerModelsController
        {
            availableModels = [AddModel(PlayerModelType.Male, Survivor.Male), AddModel(PlayerModelType.Female, Survivor.Female)],
        });
        return new PlacedPlayerModels(controller, figure);
    }

    private static OutfitEquipper Dress(CharacterModel model, PlacedSurvivor survivor, bool isMenuModel)
    {
        // Each garment's holder carries the garment's id and the number of the body it was cut
        // for, which tells the two bodies' copies of a garment apart.
        foreach (var (garment, holder) in survivor.Garments)
        {
            holder.Add(new OutfitObject { Id = Wardrobe.IdOf(garment) });
            holder.Add(new Wearable { characterModelId = (int)model.PlayerModelType });
        }

        // The region keys are cast to BodyPart by number. The two sets of values must therefore
        // stay aligned, or an override would land on another part of the body without any error.
        return model.Object.Add(new OutfitEquipper
        {
            isMenuModel = isMenuModel,
            characterModel = model,
            outfitsListForModelsController = Outfits.Catalogues,
            overrideModelsToOutfitTypes =
                [.. survivor.Regions.Select(part => new OverrideModelToOutfitType(part.Value, (BodyPart)part.Key))],
        });
    }

    /// <summary>
    /// The socket serves as both hand transform and pointer, and the hand bone as both root and
    /// model, so each pair moves as one. What is held follows the socket, not the bone's own
    /// origin.
    /// </summary>
    private static HandData Hand(PlacedFigure figure, string socket, BodyBone hand, BodyBone forearm) => new()
    {
        handTransform = figure.Sockets[socket],
        handRoot = figure.Bones[hand],
        handModel = figure.Bones[hand],
        lowerArm = figure.Bones[forearm],
        pointer = figure.Sockets[socket],
    };

    private static List<BodyPartHitbox> AddHitboxes(BoneTree bones)
    {
        // The holder is a child of the bone, so the capsule follows the animation. Rise shifts it
        // along the bone's own y axis: positive for the head and trunk, negative for the limbs.
        BodyPartHitbox Hitbox(SimplifiedBodyPart part, BodyBone bone, float rise, float radius, float height)
        {
            var holder = bones[bone].Object.Child($"{bone}Hitbox").OnLayer(LayerType.HitBox);
            holder.Transform.LocalPosition = new(0, rise, 0);
            var collider = holder.Add(new CapsuleCollider { Radius = radius, Height = height });
            return holder.Add(new BodyPartHitbox { BodyPart = part, Collider = collider });
        }

        // Each limb has one capsule, hung from its upper bone and long enough to go on past the
        // next joint; forearms and shins have none of their own. Without the Head entry,
        // headHitbox would quietly fall back on the bone.
        return
        [
            Hitbox(SimplifiedBodyPart.Head, BodyBone.Head, rise: 0.11f, radius: 0.13f, height: 0.3f),
            Hitbox(SimplifiedBodyPart.Chest, BodyBone.Chest, rise: 0.08f, radius: 0.19f, height: 0.4f),
            Hitbox(SimplifiedBodyPart.Stomach, BodyBone.Hips, rise: 0.06f, radius: 0.18f, height: 0.38f),
            Hitbox(SimplifiedBodyPart.LeftArm, BodyBone.LeftUpperArm, rise: -0.18f, radius: 0.07f, height: 0.45f),
            Hitbox(SimplifiedBodyPart.RightArm, BodyBone.RightUpperArm, rise: -0.18f, radius: 0.07f, height: 0.45f),
            Hitbox(SimplifiedBodyPart.LeftLeg, BodyBone.LeftThigh, rise: -0.4f, radius: 0.1f, height: 0.85f),
            Hitbox(SimplifiedBodyPart.RightLeg, BodyBone.RightThigh, rise: -0.4f, radius: 0.1f, height: 0.85f),
        ];
    }
}
