using Verdane.Bench;

var benchmarks = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsAssignableTo(typeof(IBenchmark)) && !type.IsAbstract)
    .OrderBy(type => type.Name)
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
    .ToLookup(benchmark => benchmark.Name);

if (args.Length == 0 || !benchmarks.Contains(args[0]))
{
    Console.Error.WriteLine($"Name a benchmark: {string.Join(", ", benchmarks.Select(group => group.Key).Order())}.");
    return 2;
}

using var log = new LogRecorder();
foreach (var benchmark in benchmarks[args[0]])
    benchmark.Run();
if (Directory.Exists(Measure.DataFolder))
    Directory.Delete(Measure.DataFolder, recursive: true);

var errors = log.Take(LogLevel.Error);
foreach (var error in errors.Take(10))
    Console.Error.WriteLine(error);
return errors.Count == 0 ? 0 : 1;
