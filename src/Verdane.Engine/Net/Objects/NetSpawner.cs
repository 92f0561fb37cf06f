using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Brings networked objects to life on this peer and ends them: its own, other players' and the scenes'.</summary>
internal sealed class NetSpawner(ActiveRoom room, INetObjectPool pool)
{
    private readonly NetTemplates templates = NetSettings.Templates;
    private int lastSerial;

    private ReplicaTable Objects => room.Objects;

    public static bool Fits(NetObject netObject, ObjectRecord record)
    {
        if (netObject.State.Current.Length == record.Words.Length)
            return true;

        Log.Warning($"{netObject.Object} has another state here than in the room, and is left out.", netObject);
        return false;
    }

    public NetObject Spawn(Template template, Pose pose, Action<NetObject>? beforeSpawn)
    {
        var templateId = templates.IdOf(template);
        var root = Acquire(template, pose);
        var family = root.Family;
        var id = ReserveIds(family.Length);
        foreach (var member in family)
        {
            var replica = Objects.Add(new ObjectRecord { Id = id++, Authority = room.LocalPlayer.Number, Words = member.State.Defaults });
            replica.IsAnnounced = false;
            member.Attach(room, replica);
        }

        Callbacks.Run(beforeSpawn, root, root);
        if (!root.IsSpawned)
            return root;

        // The root goes last, so that whoever hears of it already knows what is nested in it.
        var nestedSuccession = root.WhenAuthorityLeaves == Succession.Never ? Succession.Never : Succession.Master;
        foreach (var nested in family.AsSpan(1))
            Announce(nested, ObjectRecord.NoTemplate, nestedCount: 0, nestedSuccession, quota: default);

        Announce(root, templateId, family.Length - 1, root.WhenAuthorityLeaves, root.Quota);
        Begin(family);
        return root;
    }

    /// <summary>Spawns this peer's copy of an object that the relay told of.</summary>
    public void SpawnCopy(Replica replica) => Begin(AttachCopy(replica));

    /// <summary>Makes the copy without running its spawn hooks, and gives all objects that it consists of.</summary>
    public NetObject[] AttachCopy(Replica replica)
    {
        var record = replica.Record;
        if (record.Template == ObjectRecord.NoTemplate || !room.Runner.IsRunning)
            return [];

        if (templates.Find(record.Template) is not { } template)
        {
            Log.Warning($"The room holds an object of template {record.Template}, which this build does not have.");
            return [];
        }

        // Only a modified game says otherwise, to leave things behind that nobody could remove, or to make more than it may.
        var prototype = template.Prototype.Require<NetObject>();
        if (prototype.WhenAuthorityLeaves != record.Succession || prototype.Quota != record.Quota)
        {
            Log.Warning($"{template} was spawned as what it is not, and is left out.");
            return [];
        }

        var root = Acquire(template, SpawnPose(record));
        var family = root.Family;
        var replicas = family.Select((_, index) => Objects.Find(record.Id + (uint)index)).ToArray();
        if (!family.Zip(replicas, (member, part) => part is { Instance: null } && Fits(member, part.Record)).All(static fits => fits))
        {
            pool.ReleaseInstance(root, isSceneObject: false);
            return [];
        }

        for (var index = 0; index < family.Length; index++)
            family[index].Attach(room, replicas[index]!);

        return family;
    }

    /// <summary>Takes in new scene objects and copies what other players spawned. All are attached before any hears of it.</summary>
    public void SpawnWhatIsMissing()
    {
        var unclaimed = NetSystem.Current.Unclaimed;
        var claimed = unclaimed.FindAll(netObject => netObject.Exists() && room.Request.OwnsScene(netObject.Object.Scene!));
        unclaimed.RemoveAll(claimed.ToHashSet().Contains);

        var attached = new List<NetObject>();
        foreach (var sceneObject in claimed)
        {
            if (AttachSceneObject(sceneObject))
                attached.Add(sceneObject);
        }

        AnnounceScene();
        foreach (var replica in Objects.All.Where(static replica => replica is { Instance: null, IsDespawning: false, IsWaiting: false }).ToList())
            attached.AddRange(AttachCopy(replica));

        Begin([.. attached]);
    }

    /// <summary>Tells the room what its scene holds. Only the master's word counts, and whoever inherits the room gives it if it is missing.</summary>
    public void AnnounceScene()
    {
        if (room.Master != room.LocalPlayer)
            return;

        foreach (var replica in Objects.All)
        {
            if (!replica.IsAnnounced && ObjectIds.IsInScene(replica.Record.Id))
            {
                SendSpawn(replica);
                Objects.MarkAnnounced(replica);
            }
        }
    }

    public void Despawn(NetObject netObject)
    {
        if (netObject.IsNested)
        {
            Log.Error($"{netObject.Object} is nested, so it despawns only with its root.", netObject);
            return;
        }

        if (netObject.IsSceneObject)
        {
            Log.Error($"{netObject.Object} belongs to its scene, so it does not despawn.", netObject);
            return;
        }

        if (netObject.IsEnding)
            return;

        Withdraw(netObject);
        Release(netObject);
    }

    /// <summary>Ends this peer's copy and hands it back to the pool.</summary>
    public void Release(NetObject netObject)
    {
        if (netObject.IsEnding || !netObject.IsSpawned)
            return;

        End(netObject);
        if (!netObject.IsNested && netObject.Exists())
            Callbacks.Run(released => pool.ReleaseInstance(released, released.IsSceneObject), netObject, netObject);
    }

    /// <summary>Says what this peer has spawned and the room had no place for. What is nested in it goes without saying.</summary>
    public void ReportRefusal(ObjectRecord record)
    {
        var isOwn = ObjectIds.SpawnerOf(record.Id) == room.LocalPlayer.Number;
        if (isOwn && templates.Find(record.Template) is { } template && room.Excess.IsFirst(template))
            Log.Warning($"{template} was spawned and is gone again, as the room has no place for more of them.");
    }

    public void ReleaseAll()
    {
        foreach (var netObject in Enumerable.Reverse(Objects.Instances.ToArray()))
        {
            if (!netObject.IsNested)
                Release(netObject);
        }
    }

    /// <summary>A scene object goes with its scene but stays in a shared room; a spawned one of this peer is despawned.</summary>
    public void OnDestroyed(NetObject netObject)
    {
        if (netObject.IsSceneObject && room.Link is null)
            Objects.Forget(netObject.SceneId);
        else if (netObject is { IsSceneObject: false, IsNested: false, HasAuthority: true } && !App.IsQuitting)
            Withdraw(netObject);
        else
            Objects.SendChanges();

        End(netObject);
    }

    private static void Begin(NetObject[] attached)
    {
        foreach (var netObject in attached)
            netObject.Begin();
    }

    private static void End(NetObject netObject)
    {
        var family = netObject.IsSceneObject || netObject.IsNested ? [netObject] : netObject.Family;
        foreach (var member in family)
            member.End();
        foreach (var member in family)
            member.Detach();
    }

    /// <summary>Another player chose these numbers, and huge ones would overflow in whatever works with them.</summary>
    private static Pose SpawnPose(ObjectRecord record)
    {
        var farthest = new Vector3(1e6f);
        var rotation = Vector4.Clamp(record.Rotation.AsVector4(), -Vector4.One, Vector4.One).AsQuaternion();
        return new Pose(Vector3.Clamp(record.Position, -farthest, farthest), rotation.Normalized);
    }

    private NetObject Acquire(Template template, Pose pose)
    {
        var root = pool.AcquireInstance(template, pose);
        root.Transform.Pose = pose;
        return root;
    }

    private void Announce(NetObject netObject, int templateId, int nestedCount, Succession succession, ObjectQuota quota)
    {
        var replica = netObject.Replica!;
        replica.IsAnnounced = true;
        replica.Record = new ObjectRecord
        {
            Id = replica.Record.Id,
            Template = templateId,
            NestedCount = nestedCount,
            Succession = succession,
            Quota = quota,
            Authority = replica.Record.Authority,
            Position = netObject.Transform.Position,
            Rotation = netObject.Transform.Rotation,
            Words = [.. netObject.State.Current],
        };
        SendSpawn(replica);
    }

    private void SendSpawn(Replica replica)
    {
        if (room.Link is { } link)
            replica.Record.Write(link.Begin(ToRelay.Spawn));
    }

    private void Withdraw(NetObject root)
    {
        var replica = root.Replica!;
        if (room.Link is { } link && replica.IsAnnounced)
        {
            Objects.SendChangesBefore(root, link);
            replica.IsDespawning = true;
            link.Begin(ToRelay.Despawn).Unsigned(replica.Record.Id);
            return;
        }

        foreach (var member in root.Family)
            Objects.Forget(member.Id.Value);
    }

    private bool AttachSceneObject(NetObject netObject)
    {
        var id = netObject.SceneId;
        var replica = Objects.Find(id);
        if (replica?.Instance is { } twin)
        {
            Log.Error($"{netObject.Object} has the same network id as {twin.Object}: rename one of them.", netObject);
            return false;
        }

        if (replica is null)
        {
            // The relay gives a scene object to the master, so there is no need to wait for its word.
            replica = Objects.Add(new ObjectRecord { Id = id, Authority = room.Master.Number, Words = [.. netObject.State.Defaults] });
            replica.IsAnnounced = false;
        }

        if (!Fits(netObject, replica.Record))
            return false;

        netObject.Attach(room, replica);
        return true;
    }

    /// <summary>Finds consecutive free ids. Serials go round in a very long session.</summary>
    private uint ReserveIds(int count)
    {
        for (var free = 0; free < count;)
        {
            if (lastSerial == ObjectIds.LastSerial)
                lastSerial = free = 0;

            free = Objects.Find(ObjectIds.Spawned(room.LocalPlayer.Number, ++lastSerial)) is null ? free + 1 : 0;
        }

        return ObjectIds.Spawned(room.LocalPlayer.Number, lastSerial - count + 1);
    }
}
