/// <summary>A web page, converted to the form in which the game shows it: a column of blocks.</summary>
public sealed record Page(Uri Address, string Title, IReadOnlyList<PageBlock> Blocks);

/// <summary>Indentation level of the block, from lists and quotes.</summary>
public abstract record PageBlock(int Indent);

/// <summary>A part of a text that is a link.</summary>
public readonly record struct PageLink(int Start, int End, Uri Address);

/// <summary>Text of a web page. Level 0 is ordinary text, 1 to 6 are headings.</summary>
public sealed record PageWords(int Indent, int Level, string Text, IReadOnlyList<PageLink> Links, string Bullet = "") : PageBlock(Indent);

/// <summary>A picture. The width comes from the web page; 0 means the picture's original width.</summary>
public sealed record PagePicture(int Indent, Uri Address, string Description, float Width, Uri? Link) : PageBlock(Indent);

public sealed record PageRule(int Indent) : PageBlock(Indent);

/// <summary>Columns side by side, each with its own blocks.</summary>
public sealed record PageRow(int Indent, IReadOnlyList<IReadOnlyList<PageBlock>> Columns) : PageBlock(Indent);

/// <summary>A button that either follows a link, or sends its form. The form then also contains the button's name and value.</summary>
public sealed record PageButton(int Indent, string Text, Uri? Link, PageForm? Form, string Name = "", string Value = "") : PageBlock(Indent);

public enum PageFieldKind { Line, Area, Check, Choice }

public sealed record PageField(int Indent, PageFieldKind Kind, PageForm Form, string Name, string Text, string Value, IReadOnlyList<(string Text, string Value)> Options)
    : PageBlock(Indent);

public sealed class PageForm(Uri action, bool isPost)
{
    public Uri Action { get; } = action;
    public bool IsPost { get; } = isPost;

    /// <summary>
    /// Functions that return the name and value of each form field when the form is sent. The fields register themselves here.
    /// </summary>
    public List<Func<(string Name, string Value)?>> Fields { get; } = [];

    public string Collect(string name = "", string value = "") =>
        string.Join('&', Fields.Select(field => field()).Append(name.Length > 0 ? (name, value) : null)
            .OfType<(string Name, string Value)>().Select(field => HttpUtil.FormField(field.Name, field.Value)));
}
