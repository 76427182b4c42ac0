using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>A line of a template's file, as a path below the folder of the templates.</summary>
public sealed record TemplatePlace(string File, int Line);

/// <summary>Where an element stands: its file, and inside a block the values of its parameters and the element that uses the block.</summary>
sealed partial class TemplateScope(string file, Dictionary<string, string>? values = null, XElement? user = null, TemplateScope? outer = null)
{
    public string File => file;

    /// <summary>The element that stands for the block.</summary>
    public XElement? User => user;

    /// <summary>The scope of that element.</summary>
    public TemplateScope? Outer => outer;

    /// <summary>Whether the block itself said where the user's children go.</summary>
    public bool HasSlot { get; set; }

    /// <summary>The attributes of an element with the parameters put in.</summary>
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
