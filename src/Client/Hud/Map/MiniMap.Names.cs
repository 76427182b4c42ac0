// Names on the large map. Where people stand close together, not all of them find room.
public partial class MiniMap
{
    const float NameHeight = 22, HoverReach = 26;

    readonly List<(Vector2 middle, Vector2 size)> _takenPlaces = [];

    /// <summary>Whoever the mouse points at comes first, and then who stands nearest to the own character.</summary>
    void SpreadNames()
    {
        _takenPlaces.Clear();
        var own = ToMap(Own.Transform.Position);
        ScreenSpace.TryGetLocal(_iconLayerRoot, Input.MousePosition, CanvasManager.instance.uiCamera, out var mouse);
        foreach (var icon in _npcIconList.Where(icon => icon.image.Object.Active && icon.nameText.Value.Length > 0)
            .OrderBy(icon => Vector2.Distance(Place(icon), mouse) is < HoverReach and var distance ? distance - HoverReach : Vector2.Distance(Place(icon), own)))
        {
            var width = Text.Try(icon.nameText.Value, icon.nameText.Settings, new(float.PositiveInfinity)).Extent.X;
            var (middle, size) = (Place(icon) - new Vector2(0, (icon.image.Rect.Height + NameHeight) / 2), new Vector2(width, NameHeight));
            icon.nameText.Enabled = !_takenPlaces.Exists(taken =>
                Math.Abs(taken.middle.X - middle.X) < (taken.size.X + size.X) / 2 && Math.Abs(taken.middle.Y - middle.Y) < NameHeight);
            if (icon.nameText.Enabled)
                _takenPlaces.Add((middle, size));
        }

        static Vector2 Place(Icon icon) => icon.image.Rect.AnchoredPosition;
    }
}
