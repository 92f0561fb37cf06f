using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>Takes font files out of the embedded Inter package, whose one resource is an index followed by the files.</summary>
internal static class InterPackage
{
    public static SKTypeface Load(string weight)
    {
        using var package = new PEReader(typeof(InterPackage).Assembly.GetManifestResourceStream("InterPackage")!);
        var resources = package.GetSectionData(package.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
        using var reader = new BinaryReader(new MemoryStream([.. resources.GetContent()]));

        reader.ReadInt32(); // The length of the whole resource.
        var filesStart = reader.ReadInt32() + reader.BaseStream.Position;
        reader.ReadInt32(); // The version of the index.
        for (var remaining = reader.ReadInt32(); remaining > 0; remaining--)
        {
            var (path, offset, size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
            if (path.EndsWith($"Inter-{weight}.ttf", StringComparison.Ordinal))
            {
                reader.BaseStream.Position = filesStart + offset;
                using var file = SKData.CreateCopy(reader.ReadBytes(size));
                return SKTypeface.FromData(file);
            }
        }

        throw new FileNotFoundException($"The Inter package has no weight called {weight}.");
    }
}
