/*
 * Finds the sheets by reflection, so a new one needs only a parameterless constructor, and draws
 * the chosen ones by name order, each in its own studio.
 */
using Verdane.Gallery;

var sheets = typeof(ISheet).Assembly.GetTypes()
    .Where(type => type is { IsAbstract: false, IsClass: true } && type.IsAssignableTo(typeof(ISheet)))
    .Select(type => (ISheet)Activator.CreateInstance(type)!)
    .OrderBy(sheet => sheet.Name)
    .ToList();

// With fewer than two arguments nothing is chosen, which leads to the usage text.
var chosen = args.Length < 2 ? [] : sheets.FindAll(sheet => args[0] == "all" || sheet.Name == args[0]);
if (chosen.Count == 0)
{
    var names = string.Join('|', sheets.Select(sheet => sheet.Name));
    Console.Error.WriteLine($"Usage: Verdane.Gallery all|{names} OUTPUT_FOLDER [PART_OF_A_NAME...]");
    return 2;
}

foreach (var sheet in chosen)
{
    using var studio = new Studio(folder: args[1], filters: args[2..]);
    sheet.Draw(studio);
}

return 0;
