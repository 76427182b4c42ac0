using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>A line in a template file. The file's path is relative to the folder with the templates.</summary>
public sealed record TemplatePlace(string File, int Line);

/// <summary>
/// Context in which an element is read: its file and, inside a block (a reusable part of a template), the values of the block's parameters
/// and the element that uses the block.
/// </summary>
sealed partial class TemplateScope(string file, Dictionary<string, string>? values = null, XElement? user = null, TemplateScope? outer = null)
{
    public string File => file;

    /// <summary>Element of the template that uses this block (a reusable part); null outside blocks.</summary>
    public XElement? User => user;

    /// <summary>Context of the element that uses this block (a reusable part of a template); null outside blocks.</summary>
    public TemplateScope? Outer => outer;

    /// <summary>
    /// Whether the block (a reusable part of a template) marks where to insert the child elements of the element that uses it.
    /// </summary>
    public bool HasSlot { get; set; }

    /// <summary>Returns the attributes of an element, with the block's parameters replaced by their values.</summary>
    public List<Setting> Read(XElement element) =>
        [.. element.Attributes().Select(a => new Setting(a.Name.LocalName, Fill(a), file, Theme.LineOf(a)))];

    string Fill(XAttribute attribute) => values is null ? attribute.Value : Parameter.Replace(attribute.Value, match =>
    {
        if (values.TryGetValue(match.Groups[1].Value, out var value))
            return value;
        Templates.Report(file, Theme.LineOf(attribute), $"The block has no parameter '{match.Groups[1].Value}'.");
        return "";
    });

    [GeneratedRegex(@"\{(\w+)\}")]
    static partial Regex Parameter { get; }
}
