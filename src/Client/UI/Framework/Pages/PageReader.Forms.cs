/*
 * Reads the forms of a page into blocks and field values. ReadForm creates a PageForm and keeps it
 * in _form while it reads the content, and ReadControl ties the controls it meets to that form.
 * Visible controls become blocks that refer to the form, while hidden ones go straight into its
 * list of fields.
 */
using AngleSharp.Dom;

public sealed partial class PageReader
{
    PageForm? _form;

    void ReadForm(IElement element)
    {
        EndText();
        var action = element.GetAttribute("action") is { Length: > 0 } given ? Address(given) : _base;
        // A missing method means GET; "post" is recognized in upper and lower case.
        _form = action is null ? null : new(action, element.GetAttribute("method")?.Equals("post", StringComparison.OrdinalIgnoreCase) ?? false);
        ReadBlock(element);
        _form = null;
    }

    void ReadControl(IElement element)
    {
        var (name, value) = (element.GetAttribute("name") ?? "", element.GetAttribute("value") ?? "");
        // An input without a type counts as "text". The other controls are told apart by their
        // element name.
        var type = element.LocalName == "input" ? element.GetAttribute("type")?.ToLowerInvariant() ?? "text" : element.LocalName;
        if (type is "submit" or "button" or "image")
        {
            EndText();
            var text = element.LocalName == "button" ? element.TextContent.Trim() : value.Length > 0 ? value : "OK";
            // Type "button" sends nothing, so it gets no block. A button element without a type
            // does send the form.
            if (_form is not null && element.GetAttribute("type") != "button")
                _blocks.Add(new PageButton(_indent, text, null, _form, name, value));
            return;
        }
        if (_form is not { } form || name.Length == 0)
            return;
        switch (type)
        {
            case "hidden":
                form.Fields.Add(() => (name, value));
                break;
            case "password" or "file" or "radio":
                Log.Warning("pages", $"{_base}: a field of type '{type}' is left out.");
                break;
            case "checkbox":
                EndText();
                // The start value "on" only means that the box is checked. The value to send is in
                // the option, and is "on" if the attribute is missing.
                Add(PageFieldKind.Check, element.HasAttribute("checked") ? "on" : "", [(element.GetAttribute("title") ?? name, value.Length > 0 ? value : "on")]);
                break;
            case "select":
                EndText();
                var options = element.QuerySelectorAll("option")
                    .Select(option => (option.TextContent.Trim(), option.GetAttribute("value") ?? option.TextContent.Trim()))
                    .ToList();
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
