/// <summary>
/// A paragraph with links. A click follows the link below the mouse pointer; the pad's confirm button follows the first link.
/// </summary>
public sealed class PageText : Selectable, IPointerClick, ISubmit
{
    /// <summary>
    /// Widens each letter to the left and right only, so that clicks in narrow gaps still hit
    /// without reaching into the next line.
    /// </summary>
    const float Reach = 6;

    [Bound] Text _text = null!;
    /// <summary>
    /// Their ranges are indexes into the shown text including its markup, so text and links must be
    /// set together.
    /// </summary>
    IReadOnlyList<PageLink> _links = [];

    public GameEvent<Uri> onFollow { get; } = new();

    public Text text => _text;

    public void Show(string value, IReadOnlyList<PageLink> links)
    {
        _text.Value = value;
        _links = links;
        var hasLinks = links.Count > 0;
        Interactable = hasLinks;
        _text.IsHit = hasLinks;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !ScreenSpace.TryGetLocal(_text.Rect, e.Position, e.PressCamera, out var point))
            return;
        // Measures the point from the corner of the text's area, to compare it with the letters'
        // boxes.
        point -= _text.Rect.Area.Min;
        foreach (var letter in _text.Layout.Characters)
        {
            if (point.X < letter.Min.X - Reach || point.X > letter.Max.X + Reach || point.Y < letter.Min.Y || point.Y > letter.Max.Y)
                continue;
            foreach (var link in _links)
            {
                // Widened letters can overlap, so the search goes on until a letter that belongs
                // to a link is found.
                if (letter.Source >= link.Start && letter.Source < link.End)
                {
                    onFollow.Raise(link.Address);
                    return;
                }
            }
        }
    }

    public void OnSubmit(UiEvent e)
    {
        if (_links.Count > 0)
            onFollow.Raise(_links[0].Address);
    }
}
