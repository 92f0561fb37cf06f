/*
 * Holds the current patch notes as one object, built once and returned by each read of Current. It
 * carries one entry per language, with a title and a body, and names English as the default, so
 * the English entry must stay.
 */
namespace Verdane.Content.Data;

/// <summary>What the game tells the player once after each update.</summary>
public static class ReleaseNotes
{
    /// <summary>
    /// The bodies are raw strings: the indentation of the closing quotes is cut from each line, so
    /// no text may start to the left of them. The style and sprite tags are part of the text, and
    /// both languages use the same ones in the same order.
    /// </summary>
    public static PatchNotesData Current { get; } = new()
    {
        DefaultLanguage = Language.English,
        PatchNotes =
        [
            new(Language.English, "Welcome to Verdane", """
                <style=Accent><sprite=Map> A whole island</style>
                From the survivors' camp to the power station, by day and by night.

                <style=Accent><sprite=Quest> People who need you</style>
                A story, errands, and new challenges every day.

                <style=Accent><sprite=Anvil> Gear of your own</style>
                Hunt, fish, cook and craft. Level up your weapons and learn new skills.

                <style=Accent><sprite=People> Better together</style>
                Up to 32 survivors in a room, side by side or against each other.
                """),
            new(Language.Spanish, "Te damos la bienvenida a Verdane", """
                <style=Accent><sprite=Map> Una isla entera</style>
                Del campamento a la central eléctrica, de día y de noche.

                <style=Accent><sprite=Quest> Gente que te necesita</style>
                Una historia, encargos y nuevos retos cada día.

                <style=Accent><sprite=Anvil> Tu propio equipo</style>
                Caza, pesca, cocina y fabrica. Mejora tus armas y aprende habilidades.

                <style=Accent><sprite=People> Mejor en compañía</style>
                Hasta 32 supervivientes por sala, codo con codo o enfrentados.
                """),
        ],
    };
}
