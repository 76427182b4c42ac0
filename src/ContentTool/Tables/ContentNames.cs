using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Sounds;

namespace ContentTool.Tables;

/// <summary>Names of all content outside of the tables to which their fields may refer.</summary>
public static class ContentNames
{
    const string Atlases = "atlases/ui/SpriteAtlas", Names = "sprites/names.tsv";

    /// <summary>Folders of the content that are searched for names.</summary>
    public static readonly string[] Folders = ["models", "motions", "effects", "maps", "sounds", "sprites", "atlases"];

    public static IEnumerable<(string Kind, IEnumerable<string> Names)> In(StepContext context)
    {
        var models = context.Paths("models", ModelReader.Ending);
        // Auras around monsters are effects, but tables refer to them like models.
        yield return ("models", [.. models, .. context.Paths("effects/aura", ".xml").Select(path => "effect/aura/" + path)]);
        foreach (var kind in (string[])["monster", "pet"])
            yield return (kind + "s", models.Where(path => path.StartsWith(kind + "/", StringComparison.Ordinal)).Select(path => path.Split('/')[1]));
        yield return ("motions", Motions(context));
        yield return ("effects", context.Paths("effects", ".xml"));
        yield return ("portal effects", context.Paths("effects/efc_portal", ".xml"));
        yield return ("maps", context.Paths("maps", ".map"));
        yield return ("sounds", context.Paths("sounds", ScoreReader.Ending));
        // A skill's name may stand for several rows, one for each weapon, so it is no key of its table.
        yield return ("skills", Column(context, "Skills", "skill_id"));
        yield return ("motion types", Column(context, "Sysmotions", "motion_type"));
        yield return ("item icons", Icons(context, "Item", "IconAtlas*"));
        yield return ("skill icons", Icons(context, "Skill", "*SkillAtlas*"));
        yield return ("emotion icons", Icons(context, "Emotion", "EmotionAtlas*"));
        yield return ("icons", Icons(context, "Icon"));
    }

    // Tables name the motions of people by the path that each would have as a file of its own.
    static IEnumerable<string> Motions(StepContext context) =>
        from path in context.Paths("motions", ".motion")
        from line in File.ReadLines(Path.Combine(context.Content, "motions", path + ".motion"))
        where line.StartsWith("motion ", StringComparison.Ordinal)
        let name = line.Split(' ')[1]
        from form in (string[])[name, $"motion/avatar/m@{name}", $"motion/avatar/f@{name}"]
        select form;

    static IEnumerable<string> Column(StepContext context, string table, string name) =>
        from text in TableTexts.Read(context, table)
        let column = Array.IndexOf(text.Columns, name)
        where column >= 0
        from row in text.Rows
        select row.Cells[column];

    // Some atlases come with the program, others are downloaded. Both only list names of pictures.
    static IEnumerable<string> Icons(StepContext context, string atlas, string files = "")
    {
        var folder = Path.Combine(context.Content, Atlases);
        var fetched = files.Length > 0 && Directory.Exists(folder)
            ? Directory.GetFiles(folder, files + ".atlas", SearchOption.AllDirectories).SelectMany(File.ReadAllLines).Select(line => line.Split('\t'))
            : [];
        var builtIn = File.Exists(Path.Combine(context.Content, Names))
            ? TsvFile.Read(context, Names).Rows.Where(row => row.Cells[0] == atlas).Select(row => row.Cells[1..])
            : [];
        return fetched.Concat(builtIn).SelectMany(cells => PicturesOf(context, cells[^1]).Select(picture => cells.Length > 1 ? cells[0] : picture));
    }

    // A path such as "icons/item-*" stands for all pictures whose names begin like that.
    static IEnumerable<string> PicturesOf(StepContext context, string path)
    {
        var folder = Path.Combine(context.Content, "sprites", Path.GetDirectoryName(path) ?? "");
        return path.Length > 0 && Directory.Exists(folder)
            ? Directory.GetFiles(folder, Path.GetFileName(path) + ".svg").Select(file => Path.GetFileNameWithoutExtension(file))
            : [];
    }
}
