/*
 * Turns HTML into a list of blocks in page order. Read parses the document, walks its body through
 * ReadChildren and Read, and returns the blocks with the title and address. Inline elements append
 * to a shared text buffer. Block elements call EndText, which turns the buffer and its links into
 * one paragraph, so the indent, level and bullet at the moment of that call decide how the text
 * looks. An instance serves one page, because its block list is handed over to the result.
 */
using System.Globalization;
using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;

/// <summary>Converts an HTML page into blocks that the game can show. Scripts, styles and embedded frames are skipped.</summary>
public sealed class PageReader
{
    /// <summary>
    /// Limits the recursion of ReadChildren, so that deeply nested HTML cannot exhaust the stack.
    /// Content below this level is left out without a warning.
    /// </summary>
    const int DeepestNesting = 64;

    readonly Uri _base;
    readonly List<PageBlock> _blocks = [];
    /// <summary>
    /// The unfinished paragraph, including markup tags. The positions in _links are indexes into
    /// it, so both are cleared together.
    /// </summary>
    readonly StringBuilder _text = new();
    readonly List<PageLink> _links = [];
    /// <summary>
    /// The indent counts the lists, quotes and dd elements around the current one. The level is 1
    /// to 6 inside a heading and 0 elsewhere.
    /// </summary>
    int _indent, _level, _depth;
    /// <summary>
    /// Waits for the next paragraph with visible text, which uses it up.
    /// </summary>
    string _bullet = "";
    /// <summary>
    /// Null outside a form, and also inside a form whose action is not allowed.
    /// </summary>
    PageForm? _form;

    PageReader(Uri address) => _base = address;

    public static Page Read(string html, Uri address)
    {
        var document = new HtmlParser().ParseDocument(html);
        var start = document.QuerySelector("base[href]")?.GetAttribute("href");
        // A base element changes what relative addresses refer to, but the page keeps the address
        // it was given. A missing or unusable href falls back to that address.
        var reader = new PageReader(Uri.TryCreate(address, start, out var given) ? given : address);
        if (document.Body is { } body)
            reader.ReadChildren(body);
        // Text after the last block element is still in the buffer and would be lost without this
        // call.
        reader.EndText();
        return new(address, document.Title?.Trim() ?? "", reader._blocks);
    }

    void ReadChildren(INode node)
    {
        if (_depth == DeepestNesting)
            return;
        _depth++;
        foreach (var child in node.ChildNodes)
        {
            if (child is IText text)
                AddText(text.Data);
            else if (child is IElement element && !element.HasAttribute("hidden"))
                Read(element);
        }
        _depth--;
    }

    void Read(IElement element)
    {
        switch (element.LocalName)
        {
            case "script" or "style" or "template" or "noscript" or "iframe" or "object" or "svg" or "head" or "video" or "audio" or "canvas":
                break;
            case "br":
                _text.Append('\n');
                break;
            case "b" or "strong" or "th":
                Wrap(element, "<b>", "</b>");
                break;
            case "i" or "em" or "cite":
                Wrap(element, "<i>", "</i>");
                break;
            // If the address is missing or not allowed, the link falls through to the inline
            // elements below and only its text is shown.
            case "a" when Address(element.GetAttribute("href")) is { } link:
                ReadLink(element, link);
                break;
            case "h1" or "h2" or "h3" or "h4" or "h5" or "h6":
                // Finishes the text before the heading while the old level still applies. For
                // "h2", '2' - '0' then gives level 2.
                EndText();
                _level = element.LocalName[1] - '0';
                ReadBlock(element);
                _level = 0;
                break;
            case "ul" or "ol":
                // Needed here because ReadList raises the indent before it reads an item, and the
                // text before the list must keep the old one.
                EndText();
                ReadList(element);
                break;
            case "blockquote" or "dd":
                _indent++;
                ReadBlock(element);
                _indent--;
                break;
            case "hr":
                EndText();
                _blocks.Add(new PageRule(_indent));
                break;
            case "img":
                AddPicture(element, null);
                break;
            case "form":
                ReadForm(element);
                break;
            case "input" or "textarea" or "select" or "button":
                ReadControl(element);
                break;
            case "div" when element.ClassList.Contains("row"):
                ReadRow(element);
                break;
            case "td":
                ReadChildren(element);
                // Separates the cells of a table row, which share one line of text. EndText trims
                // the spaces after the last cell.
                _text.Append("   ");
                break;
            case "span" or "label" or "small" or "font" or "u" or "s" or "code" or "sup" or "sub" or "abbr" or "time" or "mark" or "a":
                ReadChildren(element);
                break;
            // Unlisted elements count as blocks, so a paragraph or a table row starts a new line.
            default:
                ReadBlock(element);
                break;
        }
    }

    void ReadBlock(IElement element)
    {
        // This call keeps earlier text out of the block; the one after the children keeps later
        // text out of it.
        EndText();
        ReadChildren(element);
        EndText();
    }

    void Wrap(IElement element, string start, string end)
    {
        _text.Append(start);
        ReadChildren(element);
        _text.Append(end);
    }

    void ReadList(IElement list)
    {
        _indent++;
        var number = 1;
        foreach (var item in list.Children)
        {
            // EndText clears the bullet after the item's first paragraph, so further paragraphs of
            // the same item have none.
            _bullet = list.LocalName == "ol" ? (number++).ToString(CultureInfo.InvariantCulture) + "." : "•";
            ReadBlock(item);
        }
        // An item without visible text leaves its bullet unused. It must not pass to the text
        // after the list.
        _bullet = "";
        _indent--;
    }

    void ReadRow(IElement row)
    {
        EndText();
        var start = _blocks.Count;
        List<PageBlock[]> columns = [];
        foreach (var column in row.Children)
        {
            // Each column is read into the shared block list and then cut out of it. With 5 blocks
            // before the row, a column of 2 blocks takes those at index 5 and 6, and the list
            // shrinks to 5 again. Nested rows work the same way with a higher start.
            ReadBlock(column);
            columns.Add([.. _blocks.Skip(start)]);
            _blocks.RemoveRange(start, _blocks.Count - start);
        }
        _blocks.Add(new PageRow(_indent, columns));
    }

    void ReadLink(IElement element, Uri link)
    {
        // A link around pictures is reduced to its first picture, which carries the address. Its
        // text is dropped.
        if (element.QuerySelector("img") is { } picture)
        {
            AddPicture(picture, link);
            return;
        }
        if (element.ClassList.Contains("button"))
        {
            EndText();
            _blocks.Add(new PageButton(_indent, element.TextContent.Trim(), link, null));
            return;
        }
        _text.Append("<color=#12625D><b>");
        // Taken after the opening tags, so that the range covers only the link's content. The end
        // is exclusive.
        var start = _text.Length;
        ReadChildren(element);
        // Marks the text as a link. If the link contained a block, such as a picture, its text has already been finished and there is
        // nothing to mark.
        if (_text.Length > start)
            _links.Add(new(start, _text.Length, link));
        _text.Append("</b></color>");
    }

    void AddPicture(IElement element, Uri? link)
    {
        // Links may use mailto, but no picture can be loaded from it.
        if (Address(element.GetAttribute("src")) is not { } source || source.Scheme == Uri.UriSchemeMailto)
            return;
        EndText();
        // A missing width, or one such as "50%", cannot be parsed and gives 0. The view then uses
        // the picture's own width.
        _ = float.TryParse(element.GetAttribute("width"), NumberStyles.Float, CultureInfo.InvariantCulture, out var width);
        _blocks.Add(new PagePicture(_indent, source, element.GetAttribute("alt") ?? "", width, link));
    }

    // Adds text. Several spaces and line breaks in a row count as one space; at the start of a line they are left out.
    void AddText(string text)
    {
        // Escapes first, so that characters of the page are not taken for markup; the reader's own
        // tags are appended elsewhere without escaping. "a \n b" becomes "a b".
        foreach (var c in Markup.Escape(text))
        {
            if (c is not (' ' or '\n' or '\r' or '\t'))
                _text.Append(c);
            else if (_text.Length > 0 && _text[^1] is not (' ' or '\n'))
                _text.Append(' ');
        }
    }

    void EndText()
    {
        // Trims only the end, because removing characters at the start would shift the text
        // against the link positions.
        var text = _text.ToString().TrimEnd();
        if (UIUtil.StripSymbols(text).Trim().Length > 0)
        {
            // Copies the links, because the shared list is cleared below while the block lives on.
            _blocks.Add(new PageWords(_indent, _level, text, [.. _links], _bullet));
            _bullet = "";
        }
        _text.Clear();
        _links.Clear();
    }

    // Resolves an address. Returns null if the game does not allow its URL scheme.
    Uri? Address(string? text)
    {
        // Handles account links separately, because the text after "://" is not a valid host name and the address could not be parsed.
        if (text?.StartsWith(PageLinks.Account + "://", StringComparison.Ordinal) == true)
            text = text.Replace("://", ":");
        return text is not null && Uri.TryCreate(_base, text.Trim(), out var address) && IsAllowed(address) ? address : null;
    }

    /// <summary>
    /// Uri gives schemes in lower case, so the constants in PageLinks must be in lower case too.
    /// </summary>
    public static bool IsAllowed(Uri address) =>
        address.Scheme is "http" or "https" or "mailto" or PageLinks.Account or PageLinks.Browser or PageLinks.Payment or PageLinks.Canceling;

    void ReadForm(IElement element)
    {
        EndText();
        // A missing or empty action means the base address. If the address is not allowed, the
        // form's text is still read but its controls are left out.
        var action = element.GetAttribute("action") is { Length: > 0 } given ? Address(given) : _base;
        _form = action is null ? null : new(action, element.GetAttribute("method")?.Equals("post", StringComparison.OrdinalIgnoreCase) ?? false);
        ReadBlock(element);
        _form = null;
    }

    void ReadControl(IElement element)
    {
        var name = element.GetAttribute("name") ?? "";
        var value = element.GetAttribute("value") ?? "";
        var type = element.LocalName == "input" ? element.GetAttribute("type")?.ToLowerInvariant() ?? "text" : element.LocalName;
        if (type is "submit" or "button" or "image")
        {
            EndText();
            var text = element.LocalName == "button" ? element.TextContent.Trim() : value.Length > 0 ? value : "OK";
            if (_form is not null && element.GetAttribute("type") != "button")
                _blocks.Add(new PageButton(_indent, text, null, _form, name, value));
            return;
        }
        if (_form is not { } form || name.Length == 0)
            return;
        switch (type)
        {
            case "hidden":
                // A hidden field has no block, so its fixed pair is registered here. Visible
                // fields are registered by PageView.AddField.
                form.Fields.Add(() => (name, value));
                break;
            case "password" or "file" or "radio":
                Log.Warning("pages", $"{_base}: a field of type '{type}' is left out.");
                break;
            case "checkbox":
                EndText();
                Add(PageFieldKind.Check, element.HasAttribute("checked") ? "on" : "", [(element.GetAttribute("title") ?? name, value.Length > 0 ? value : "on")]);
                break;
            case "select":
                EndText();
                var options = element.QuerySelectorAll("option")
                    .Select(option => (option.TextContent.Trim(), option.GetAttribute("value") ?? option.TextContent.Trim()))
                    .ToList();
                // Without a selected option the first one is the start value, and without any
                // options it is empty.
                Add(PageFieldKind.Choice, element.QuerySelector("option[selected]")?.GetAttribute("value") ?? options.FirstOrDefault().Item2 ?? "", options);
                break;
            default:
                EndText();
                Add(type == "textarea" ? PageFieldKind.Area : PageFieldKind.Line, type == "textarea" ? element.TextContent : value, []);
                break;
        }

        void Add(PageFieldKind kind, string start, IReadOnlyList<(string, string)> options) =>
            _blocks.Add(new PageField(_indent, kind, form, name, element.GetAttribute("placeholder") ?? "", start, options));
    }
}
