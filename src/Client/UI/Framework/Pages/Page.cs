/// <summary>A web page as the game shows it: one thing below the other.</summary>
public sealed record Page(Uri Address, string Title, IReadOnlyList<PageBlock> Blocks);

/// <summary>Steps of lists and quotes from the left edge.</summary>
public abstract record PageBlock(int Indent);

/// <summary>A stretch of a text that leads somewhere.</summary>
public readonly record struct PageLink(int Start, int End, Uri Address);

/// <summary>Level 0 is ordinary text, 1 to 6 are headings.</summary>
public sealed record PageWords(int Indent, int Level, string Text, IReadOnlyList<PageLink> Links, string Bullet = "") : PageBlock(Indent);

/// <summary>The width is what the page wishes, 0 as wide as the picture is.</summary>
public sealed record PagePicture(int Indent, Uri Address, string Description, float Width, Uri? Link) : PageBlock(Indent);

public sealed record PageRule(int Indent) : PageBlock(Indent);

/// <summary>Columns side by side, each with one thing below the other.</summary>
public sealed record PageRow(int Indent, IReadOnlyList<IReadOnlyList<PageBlock>> Columns) : PageBlock(Indent);

/// <summary>Leads somewhere, or sends its form with a value of its own.</summary>
public sealed record PageButton(int Indent, string Text, Uri? Link, PageForm? Form, string Name = "", string Value = "") : PageBlock(Indent);

public enum PageFieldKind { Line, Area, Check, Choice }

public sealed record PageField(int Indent, PageFieldKind Kind, PageForm Form, string Name, string Text, string Value, IReadOnlyList<(string Text, string Value)> Options)
    : PageBlock(Indent);

public sealed class PageForm(Uri action, bool isPost)
{
    public Uri Action { get; } = action;
    public bool IsPost { get; } = isPost;

    /// <summary>What is sent, asked when the form goes: fields add themselves.</summary>
    public List<Func<(string Name, string Value)?>> Fields { get; } = [];

    public string Collect(string name = "", string value = "") =>
        string.Join('&', Fields.Select(field => field()).Append(name.Length > 0 ? (name, value) : null)
            .OfType<(string Name, string Value)>().Select(field => HttpUtil.FormField(field.Name, field.Value)));
}
