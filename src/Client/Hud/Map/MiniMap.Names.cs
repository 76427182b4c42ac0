// Names on the large map. Each name is placed below, above or beside its icon, where it covers no other name or icon. Names for which there
// is no space are left out.
public partial class MiniMap
{
    const float NameHeight = 22, HoverReach = 26;

    /// <summary>Fraction of an icon's size that names must not cover. Names may cover the corners of icons, which are empty.</summary>
    const float MarkShare = 0.8f;

    readonly List<(Vector2 middle, Vector2 size)> takenPlaces = [];

    /// <summary>Places the names. The name under the mouse or finger comes first, then the names nearest to the player.</summary>
    void SpreadNames()
    {
        takenPlaces.Clear();
        var own = ToMap(Own.Transform.Position);
        ScreenSpace.TryGetLocal(_iconLayerRoot, Input.PointerPosition, CanvasManager.instance.uiCamera, out var pointer);
        List<Icon> seen = [.. _npcIconList.Concat(_portalIconList).Where(icon => icon.image.Object.Active)];
        takenPlaces.AddRange(seen.Select(icon => (Place(icon), icon.image.Rect.Size * MarkShare)));
        List<Icon> named = [.. seen.Where(icon => icon.nameText.Value.Length > 0).OrderBy(icon => Vector2.Distance(Place(icon), own))];
        named.ForEach(icon => icon.nameText.Enabled = false);
        if (named.MinBy(icon => Vector2.Distance(Place(icon), pointer)) is { } pointedAt && Vector2.Distance(Place(pointedAt), pointer) < HoverReach)
            Label(pointedAt, isWanted: true);
        foreach (var icon in named.Where(icon => !icon.nameText.Enabled))
            Label(icon, isWanted: false);
    }

    void Label(Icon icon, bool isWanted)
    {
        // NPCs with quest marks have a second, larger icon at the same position, so the size of the larger icon counts.
        var mark = takenPlaces.Where(taken => taken.middle == Place(icon)).Max(taken => taken.size.Y) / MarkShare;
        var size = new Vector2(Text.Try(icon.nameText.Value, icon.nameText.Settings, new(float.PositiveInfinity)).Extent.X, NameHeight);
        var right = (mark + size.X) / 2;
        var up = (mark + NameHeight) / 2;
        foreach (var way in (ReadOnlySpan<Vector2>)[new(0, -up), new(0, up), new(right, 0), new(-right, 0)])
        {
            var middle = Place(icon) + way;
            if (!isWanted && takenPlaces.Exists(taken =>
                Math.Abs(taken.middle.X - middle.X) < (taken.size.X + size.X) / 2 && Math.Abs(taken.middle.Y - middle.Y) < (taken.size.Y + size.Y) / 2))
                continue;
            takenPlaces.Add((middle, size));
            // The name's position is measured from the icon's lower edge.
            icon.nameText.Enabled = true;
            icon.nameText.Rect.AnchoredPosition = way + new Vector2(0, (icon.image.Rect.Height - icon.nameText.Rect.Height) / 2);
            return;
        }
    }

    static Vector2 Place(Icon icon) => icon.image.Rect.AnchoredPosition;
}
