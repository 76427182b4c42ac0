using System.Globalization;
using System.Text;
using System.Xml;
using ContentTool.Build;

namespace ContentTool.Sprites;

/// <summary>Draws the vector pictures at normal and double size, and packs them into texture pages with an index.</summary>
public sealed class SpritesStep : IContentStep
{
    /// <summary>
    /// Width and height of a texture page in pixels at normal size. All pictures that a window shows should fit on one page.
    /// </summary>
    const int PageSide = 2048;

    sealed record Source(string Atlas, string Name, string File, float Detail, int[] Insets, string Colors = "");

    public string Name => "sprites";
    public IReadOnlyList<string> Inputs => ["sprites"];
    public IReadOnlyList<string> Outputs => ["sprites"];

    public void Run(StepContext context)
    {
        if (!Directory.Exists(Path.Combine(context.Content, "sprites")))
            return;
        var kit = ReadKit(context).ToList();
        var sources = kit.Concat(ReadStates(context, kit)).Concat(ReadIcons(context)).ToList();
        var names = ReadNames(context, sources);
        if (context.ErrorCount > 0)
            return;
        var folder = Path.Combine(context.Output, "sprites");
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        var drawn = sources.AsParallel().AsOrdered().Select(source => (Source: source, Found: Draw(context, source))).ToList();
        foreach (var fault in drawn.Select(d => d.Found.Fault).OfType<TextFault>())
            context.Error(fault.File, fault.Line, fault.Message);
        if (context.ErrorCount > 0)
            return;
        for (var scale = 1; scale <= 2; scale++)
            Write(context, [.. drawn.Select(d => (d.Source, d.Found.Pictures[scale - 1]))], names, scale);
    }

    /// <summary>Reads the pictures of boxes and controls, with the borders that keep their width when the picture is stretched.</summary>
    static IEnumerable<Source> ReadKit(StepContext context)
    {
        var table = TsvFile.Read(context, "sprites/kit/kit.tsv");
        foreach (var row in table.Rows)
        {
            var file = $"sprites/kit/{row.Cells[0]}.svg";
            if (!File.Exists(Path.Combine(context.Content, file)))
                context.Error(table.Name, row.Line, $"There is no picture {file}.");
            else
                yield return new("kit", row.Cells[0], file, 1, Array.ConvertAll(row.Cells[3..7], c => int.Parse(c, CultureInfo.InvariantCulture)));
        }
    }

    /// <summary>Reads the recoloured pictures that boxes and controls show while they are touched or pressed.</summary>
    static IEnumerable<Source> ReadStates(StepContext context, List<Source> kit)
    {
        if (!File.Exists(Path.Combine(context.Content, "sprites/kit/states.tsv")))
            yield break;
        var table = TsvFile.Read(context, "sprites/kit/states.tsv");
        foreach (var row in table.Rows)
        {
            if (kit.Find(s => s.Name == row.Cells[1]) is { } picture)
                yield return picture with { Name = row.Cells[0], Colors = row.Cells[2] };
            else
                context.Error(table.Name, row.Line, $"There is no picture '{row.Cells[1]}' in the kit.");
        }
    }

    static IEnumerable<Source> ReadIcons(StepContext context)
    {
        foreach (var path in Directory.GetFiles(Path.Combine(context.Content, "sprites/icons"), "*.svg").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            // Draws icons for buttons (ui-*) at the size that they have in their files, and all other icons one and a half times as large.
            yield return new("icons", name, $"sprites/icons/{name}.svg", name.StartsWith("ui-", StringComparison.Ordinal) ? 1 : 1.5f, [0, 0, 0, 0]);
        }
    }

    /// <summary>Returns the names by which the game loads pictures, each with its picture.</summary>
    static List<(string Atlas, string Name, Source Picture)> ReadNames(StepContext context, List<Source> sources)
    {
        var names = new List<(string, string, Source)>();
        var table = TsvFile.Read(context, "sprites/names.tsv");
        foreach (var row in table.Rows)
        {
            if (sources.Find(s => $"{s.Atlas}/{s.Name}" == row.Cells[2]) is { } picture)
                names.Add((row.Cells[0], row.Cells[1], picture));
            else
                context.Error(table.Name, row.Line, $"There is no picture '{row.Cells[2]}' for '{row.Cells[1]}'.");
        }
        return names;
    }

    /// <summary>Draws a picture at single and at double size.</summary>
    static (SpritePicture[] Pictures, TextFault? Fault) Draw(StepContext context, Source source)
    {
        try
        {
            var pictures = SpritePicture.Draw(Path.Combine(context.Content, source.File), [source.Detail, source.Detail * 2], source.Colors);
            return (pictures, pictures.Length > 0 ? null : new(source.File, 0, "The picture has neither size nor content."));
        }
        catch (XmlException e)
        {
            return ([], new(source.File, e.LineNumber, e.Message));
        }
    }

    static void Write(StepContext context, List<(Source Source, SpritePicture Picture)> drawn, List<(string Atlas, string Name, Source Picture)> names, int scale)
    {
        // Pages waste the least room if the highest pictures come first.
        drawn.Sort((a, b) => b.Picture.Height.CompareTo(a.Picture.Height) is var order && order != 0 ? order : string.CompareOrdinal(a.Source.Name, b.Source.Name));

        var pages = new PageWriter(PageSide * scale);
        var places = drawn.ToDictionary(d => d.Source, d => (Place: pages.Add(d.Picture), d.Picture));
        var white = pages.Add(SpritePicture.White(4));
        var index = new StringBuilder("atlas\tname\tpage\tx\ty\twidth\theight\tleft\tbottom\tright\ttop\tpixels\n");
        foreach (var (source, _) in drawn)
            AddRow(source.Atlas, source.Name, source);
        foreach (var (atlas, name, picture) in names)
            AddRow(atlas, name, picture);
        index.Append(CultureInfo.InvariantCulture, $"kit\twhite\t{white.Page}\t{white.X + 1}\t{pages.HeightOf(white.Page) - white.Y - 3}\t2\t2\t0\t0\t0\t0\t1\n");
        File.WriteAllText(context.OutputPath($"sprites/{scale}x.tsv"), index.ToString());
        pages.Write(page => context.OutputPath($"sprites/{scale}x-{page}.png"));

        void AddRow(string atlas, string name, Source source)
        {
            if (!places.TryGetValue(source, out var found))
                return;
            var ((page, x, y), picture) = found;
            var detail = source.Detail * scale;
            var insets = source.Insets;
            index.Append(CultureInfo.InvariantCulture, $"{atlas}\t{name}\t{page}\t{x}\t{pages.HeightOf(page) - y - picture.Height}\t{picture.Width}\t{picture.Height}\t");
            index.Append(CultureInfo.InvariantCulture, $"{insets[0] * detail}\t{insets[3] * detail}\t{insets[2] * detail}\t{insets[1] * detail}\t{detail}\n");
        }
    }
}
