using ContentTool.Build;
using SkiaSharp;
using Svg.Skia;

namespace ContentTool.Pictures;

/// <summary>
/// Draws the large pictures from their text files, and copies photographs. Some pictures are shipped with the program, others are
/// downloaded when needed.
/// </summary>
public sealed class PicturesStep : IContentStep
{
    const int Quality = 88;

    /// <summary>
    /// Pictures whose longer side has at most this many pixels are packed without loss, because every single pixel is visible.
    /// </summary>
    const int Countable = 32;

    public string Name => "pictures";
    public IReadOnlyList<string> Inputs => ["pictures"];
    public IReadOnlyList<string> Outputs => [];

    public void Run(StepContext context) => new BakeCache(context, "pictures").Bake(
    [
        .. Jobs(context, "pictures/program", "program/", ".bytes"),
        .. Photographs(context, "pictures/program", "program/", ".bytes"),
        .. Jobs(context, "pictures/server", GameConstants.ResourceDirPath, ".webp"),
        .. Photographs(context, "pictures/server", GameConstants.ResourceDirPath, ".webp"),
        // Pictures for dialogues are packed as bundles. They are also shown on loading screens.
        .. Jobs(context, "pictures/talks", $"{StepContext.Assets}/Image/", ".webp"),
        .. Jobs(context, "pictures/talks", $"{GameConstants.ResourceDirPath}loading/", ".webp"),
    ]);

    static IEnumerable<BakeJob> Jobs(StepContext context, string folder, string output, string ending) =>
        context.Paths(folder, ".svg").Select(path =>
        {
            var file = $"{folder}/{path}.svg";
            return new BakeJob(output + path + ending, [file], report => Draw(Path.Combine(context.Content, file), () => report(new(file, 0, "This is no picture."))));
        });

    static IEnumerable<BakeJob> Photographs(StepContext context, string folder, string output, string ending) =>
        from path in context.Paths(folder, ".webp")
        let file = $"{folder}/{path}.webp"
        select new BakeJob(output + path + ending, [file], _ => File.ReadAllBytes(Path.Combine(context.Content, file)));

    static byte[] Draw(string file, Action fault)
    {
        using var svg = new SKSvg();
        if (svg.Load(file) is not { } drawing || drawing.CullRect.IsEmpty)
        {
            fault();
            return [];
        }
        using var surface = SKSurface.Create(new SKImageInfo((int)drawing.CullRect.Width, (int)drawing.CullRect.Height));
        surface.Canvas.DrawPicture(drawing);
        using var pixels = surface.PeekPixels();
        var isExact = Math.Max(pixels.Width, pixels.Height) <= Countable;
        var options = isExact ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100) : new(SKWebpEncoderCompression.Lossy, Quality);
        using var picture = pixels.Encode(options)!;
        return picture.ToArray();
    }
}
