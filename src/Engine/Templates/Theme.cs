/*
 * Loads shared colours, styles and blocks into dictionaries by name, from one theme file and a
 * folder of block files. All reading happens in the constructor, and the lookups afterwards only
 * query the dictionaries, so a changed file needs a new Theme. Faulty colours and blocks are
 * reported through Templates and skipped, while the rest is still loaded.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>An attribute in a template, with its file and line for error messages.</summary>
readonly record struct Setting(string Name, string Value, string File, int Line);

/// <summary>A reusable part of a template, with its parameters and their default values. Templates use it like a component.</summary>
sealed record Block(string File, Dictionary<string, string> Parameters, XElement Content);

/// <summary>Colours, styles and blocks that all templates share.</summary>
sealed class Theme
{
    const string File = "theme.xml";
    const string BlockFolder = "blocks/";

    readonly Dictionary<string, Color> _colors = [];
    readonly Dictionary<string, List<Setting>> _styles = [];
    readonly Dictionary<string, Block> _blocks = [];

    /// <summary>
    /// The folder must be the same as Templates.Folder, because Templates.Read finds its files
    /// there and not through this parameter.
    /// </summary>
    public Theme(string folder)
    {
        if (System.IO.File.Exists(Path.Combine(folder, File)) && Templates.Read(File) is { } root)
        {
            foreach (var color in root.Elements("colors").Attributes())
                AddColor(color);
            // A style that appears twice is replaced as a whole; its settings are not merged.
            foreach (var style in root.Elements("styles").Elements())
                _styles[style.Name.LocalName] = [.. style.Attributes().Select(a => new Setting(a.Name.LocalName, a.Value, File, LineOf(a)))];
        }
        var blocks = Path.Combine(folder, BlockFolder);
        if (!Directory.Exists(blocks))
            return;
        // The order of GetFiles is not guaranteed. Sorting makes it certain which of two blocks
        // with the same name is kept.
        foreach (var path in Directory.GetFiles(blocks, "*.xml").Order(StringComparer.Ordinal))
            AddBlocks(BlockFolder + Path.GetFileName(path));
    }

    /// <summary>
    /// Expects a path relative to the template folder with forward slashes, such as
    /// "blocks/button.xml".
    /// </summary>
    public static bool IsShared(string file) => file == File || file.StartsWith(BlockFolder, StringComparison.Ordinal);

    /// <summary>
    /// Gives real lines only because Templates.Read loads with SetLineInfo; otherwise it would be
    /// 0.
    /// </summary>
    public static int LineOf(XObject node) => ((IXmlLineInfo)node).LineNumber;

    public Block? FindBlock(string name) => _blocks.GetValueOrDefault(name);

    public List<Setting>? FindStyle(string name) => _styles.GetValueOrDefault(name);

    /// <summary>Parses a colour that the theme defines, or any other colour. A number after a slash is its alpha in percent.</summary>
    public bool TryGetColor(string text, out Color color)
    {
        var slash = text.IndexOf('/');
        var name = slash < 0 ? text : text[..slash];
        // The theme's names are tried first, so they win over ColorText. For "gold/50" the name is
        // "gold" and the alpha 0.5.
        if (!_colors.TryGetValue(name, out color) && !ColorText.TryParse(name, out color))
            return false;
        if (slash < 0)
            return true;
        // The colour is already set here, so callers may use it only if the result is true.
        if (!int.TryParse(text.AsSpan(slash + 1), out var percent))
            return false;
        color = color.WithAlpha(percent / 100f);
        return true;
    }

    void AddColor(XAttribute attribute)
    {
        if (ColorText.TryParse(attribute.Value, out var color))
            _colors[attribute.Name.LocalName] = color;
        else
            Templates.Report(File, LineOf(attribute), $"'{attribute.Value}' is no colour.");
    }

    void AddBlocks(string file)
    {
        foreach (var element in Templates.Read(file)?.Elements() ?? [])
        {
            var parameters = element.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
            // This check must come before Single, which throws unless there is exactly one
            // element.
            if (element.Elements().Count() != 1)
                Templates.Report(file, LineOf(element), $"The block '{element.Name.LocalName}' must hold exactly one element.");
            else if (!_blocks.TryAdd(element.Name.LocalName, new(file, parameters, element.Elements().Single())))
                Templates.Report(file, LineOf(element), $"There is another block '{element.Name.LocalName}'.");
        }
    }
}
