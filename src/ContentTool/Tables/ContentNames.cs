using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Sounds;

namespace ContentTool.Tables;

/// <summary>Names of all content, such as models and sounds, to which fields of the tables may refer.</summary>
public static class ContentNames
{
    const string Atlases = "atlases/ui/SpriteAtlas", Names = "sprites/names.tsv";

    /// <summary>Folders of the content that are searched for names.</summary>
    public static readonly string[] Folders = ["models", "motions", "effects", "maps", "sounds", "sprites", "atlases"];

    public static IEnumerable<(string Kind, IEnumerable<string> Names)> In(StepContext context)
    {
        var models = context.Paths("models", ModelReader.Ending);
        // Adds the auras around monsters to the models, because tables refer to them like models although they are visual effects.
        yield return ("models", [.. models, .. context.Paths("effects/aura", ".xml").Select(path => "effect/aura/" + path)]);
        foreach (var kind in (string[])["monster", "pet"])
            yield return (kind + "s", models.Where(path => path.StartsWith(kind + "/", StringComparison.Ordinal)).Select(path => path.Split('/')[1]));
        yield return ("motions", Motions(context));
        yield return ("effects", context.Paths("effects", ".xml"));
        yield return ("portal effects", context.Paths("effects/efc_portal", ".xml"));
        yield return ("maps", context.Paths("maps", ".map"));
        yield return ("sounds", context.Paths("sounds", ScoreReader.Ending));
        // Adds the skill names separately, because they are not keys of their table: a name may stand for several rows, one for each
        // weapon.
        yield return ("skills", Column(context, "Skills", "skill_id"));
        yield return ("motion types", Column(context, "Sysmotions", "motion_type"));
        yield return ("item icons", Icons(context, "Item", "IconAtlas*"));
        yield return ("skill icons", Icons(context, "Skill", "*SkillAtlas*"));
        yield return ("emotion icons", Icons(context, "Emotion", "EmotionAtlas*"));
        yield return ("icons", Icons(context, "Icon"));
    }

    // Returns the names of all animations. For the animations of characters, tables use a path instead, as if each animation was a file of
    // its own.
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

    // Returns the pictures of an atlas. Some atlases are shipped with the program, others are downloaded; in both cases a file lists their
    // names.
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

    // Returns the pictures for a path. A path such as "icons/item-*" stands for all pictures whose names begin with that text.
    static IEnumerable<string> PicturesOf(StepContext context, string path)
    {
        var folder = Path.Combine(context.Content, "sprites", Path.GetDirectoryName(path) ?? "");
        return path.Length > 0 && Directory.Exists(folder)
            ? Directory.GetFiles(folder, Path.GetFileName(path) + ".svg").Select(file => Path.GetFileNameWithoutExtension(file))
            : [];
    }
}
