/*
 * Builds the visible page out of the reader's blocks. Show passes each block to Add, which copies
 * the matching template through Put and fills it; rows call Add again for the blocks in their
 * columns. Links and buttons lead back to Follow and Send. Fields register functions in their form
 * that read the controls when the form is sent, so the blocks must be added before that. Pictures
 * get their row at once and are filled in by a task.
 */
using System.Collections;

// Builds the blocks of a web page from templates.
public sealed partial class PageView
{
    /// <summary>
    /// Width of one indent step, also subtracted from the space for pictures.
    /// </summary>
    const float IndentWidth = 36;

    [Bound] SceneObject _heading = null!;
    [Bound] SceneObject _subheading = null!;
    [Bound] SceneObject _words = null!;
    [Bound] SceneObject _picture = null!;
    [Bound] SceneObject _rule = null!;
    [Bound] SceneObject _button = null!;
    [Bound] SceneObject _line = null!;
    [Bound] SceneObject _area = null!;
    [Bound] SceneObject _check = null!;
    [Bound] SceneObject _choice = null!;
    [Bound] SceneObject _failure = null!;
    [Bound] SceneObject _row = null!;
    [Bound] SceneObject _column = null!;

    void Show(Page page)
    {
        // The reader escapes the text of blocks, so the title has to be escaped as well before the
        // two can be compared.
        var title = Markup.Escape(page.Title);
        _receiver.onTitle?.Invoke(title);
        // Leaves out the first paragraph if it only repeats the title and the receiver shows the
        // title itself.
        var isNamed = _receiver.onTitle is not null && page.Blocks is [PageWords heading, ..] && heading.Text == title;
        foreach (var block in page.Blocks.Skip(isNamed ? 1 : 0))
            Add(block, _content.Object);
        _scroll.StopMovement();
        _scroll.VerticalNormalizedPosition = 1;
    }

    /// <summary>
    /// The button is wired to ReloadPage, so the player can try the failed page again.
    /// </summary>
    void ShowFailure() => Put(_failure, 0, _content.Object).GetBelow<Button>()!.OnClick.Add(ReloadPage);

    void Clear()
    {
        foreach (var block in _content.Object.Children)
            block.Destroy();
    }

    // Adds a copy of a template to the page, as a row that is indented by its left padding.
    static SceneObject Put(SceneObject template, int indent, SceneObject place)
    {
        var row = template.AddCopy(place);
        var group = row.Get<HorizontalGroup>()!;
        group.Padding = group.Padding with { Left = indent * IndentWidth };
        return row;
    }

    void Add(PageBlock block, SceneObject place)
    {
        switch (block)
        {
            case PageWords words: AddWords(words, place); break;
            // The row is placed before the download starts, so pictures keep their position in the
            // page however long they take.
            case PagePicture picture: StartTask(LoadPicture(picture, Put(_picture, picture.Indent, place))); break;
            case PageRule: Put(_rule, block.Indent, place); break;
            case PageButton button: AddButton(button, place); break;
            case PageField field: AddField(field, place); break;
            case PageRow row: AddRow(row, place); break;
        }
    }

    void AddRow(PageRow block, SceneObject place)
    {
        var row = Put(_row, block.Indent, place);
        foreach (var column in block.Columns)
        {
            var parts = _column.AddCopy(row);
            // The parts go into the column instead of the page. A column may contain another row.
            foreach (var part in column)
                Add(part, parts);
        }
    }

    void AddWords(PageWords words, SceneObject place)
    {
        // Level 1 has its own template, and levels 2 to 6 share the subheading.
        var row = Put(words.Level switch { 0 => _words, 1 => _heading, _ => _subheading }, words.Indent, place);
        var text = row.GetBelow<PageText>()!;
        text.Show(words.Text, words.Links);
        text.onFollow.Add(Follow);
        // The template may lack a bullet. Where there is one, it is switched off for paragraphs
        // without a bullet.
        if (row.Find("Bullet") is { } bullet)
        {
            bullet.Active = words.Bullet.Length > 0;
            bullet.Get<Text>()!.Value = words.Bullet;
        }
    }

    /// <summary>
    /// A button either follows its link or sends its form together with its own name and value. For
    /// the return key, only fields without a button are taken, so the first button after a field
    /// keeps it even if the form has several.
    /// </summary>
    void AddButton(PageButton block, SceneObject place)
    {
        var button = Put(_button, block.Indent, place).GetBelow<Button>()!;
        button.Object.GetBelow<Text>()!.Value = Markup.Escape(block.Text);
        button.OnClick.Add(() =>
        {
            if (block.Link is { } link)
                Follow(link);
            else if (block.Form is { } form)
                Send(form, block.Name, block.Value);
        });
        // The return key sends the form from each of its text fields, which come before its button.
        if (block.Form is not null)
            _content.Object.GetAllBelow<InputField>().FindAll(field => field.ReturnButton is null).ForEach(field => field.ReturnButton = button);
    }

    /// <summary>
    /// Each kind sets the start value and adds a function to the form. The function reads the
    /// control only when it is called, so it returns what the player has entered by then. Null
    /// stands for a field that has nothing to send.
    /// </summary>
    void AddField(PageField field, SceneObject place)
    {
        switch (field.Kind)
        {
            case PageFieldKind.Check:
                var toggle = Put(_check, field.Indent, place).GetBelow<Toggle>()!;
                toggle.SetSilently(field.Value.Length > 0);
                toggle.Object.GetBelow<Text>()!.Value = Markup.Escape(field.Options[0].Text);
                // An unchecked box gives null instead of an empty value.
                field.Form.Fields.Add(() => toggle.IsOn ? (field.Name, field.Options[0].Value) : null);
                break;
            case PageFieldKind.Choice:
                var list = Put(_choice, field.Indent, place).GetBelow<DropDown>()!;
                list.AddOptions(field.Options.Select(option => Markup.Escape(option.Text)));
                // FindIndex gives -1 if no option has the start value; Math.Max turns that into 0,
                // the first option.
                list.SetSilently(Math.Max(0, field.Options.ToList().FindIndex(option => option.Value == field.Value)));
                // The list's value is an index into the options, which would be out of range if
                // there are none.
                field.Form.Fields.Add(() => field.Options.Count == 0 ? null : (field.Name, field.Options[list.Value].Value));
                break;
            default:
                var input = Put(field.Kind == PageFieldKind.Area ? _area : _line, field.Indent, place).GetBelow<InputField>()!;
                input.SetSilently(field.Value);
                (input.Placeholder as Text)?.Value = Markup.Escape(field.Text);
                field.Form.Fields.Add(() => (field.Name, input.Text));
                break;
        }
    }

    /// <summary>
    /// Loads a picture into its row, which already stands in the page. The button reacts only if
    /// the picture has a link.
    /// </summary>
    IEnumerator LoadPicture(PagePicture block, SceneObject row)
    {
        var image = row.GetBelow<PageImage>()!;
        var size = row.GetBelow<LayoutElement>()!;
        if (block.Link is { } link)
            row.GetBelow<Button>()!.OnClick.Add(() => Follow(link));
        else
            row.GetBelow<Button>()!.Enabled = false;
        using var request = HttpRequest.Get(block.Address.AbsoluteUri);
        request.Timeout = Timeout;
        yield return request.Send();
        // The row may have been destroyed during the download. Checking before the picture is read
        // avoids a texture that no PageImage would release.
        if (!row.Exists())
            yield break;
        // A failed request is noticed before its data is read. The row is then hidden and the rest
        // of the page stays.
        if (request.Error is not null || Picture.Read(request.Data, block.Address.AbsoluteUri) is not { } picture)
        {
            Log.Warning("pages", $"The picture {block.Address} cannot be shown: {request.Error ?? "it is none"}.");
            row.Active = false;
            yield break;
        }
        // Uses the width given by the page, or else the picture's own, but at most the space
        // beside the indent. With a content width of 800 and an indent of 1, 764 remain, so a
        // picture of 1000 by 500 is shown at 764 by 382.
        var width = Math.Min(_content.Width - block.Indent * IndentWidth, block.Width > 0 ? block.Width : picture.Width);
        image.Texture = picture;
        image.Enabled = true;
        size.PreferredWidth = width;
        size.PreferredHeight = width * picture.Height / picture.Width;
    }
}
