/// <summary>A cell in the grid of a bracket, with the lines that cross it.</summary>
public sealed class TournamentGraphNode : Component
{
    static readonly Color WinColor = new(1, 0, 0, 1);

    readonly List<Image> lineImageList = [];

    [field: Bound] public GridMapLayoutElement layoutElement { get; } = null!;
    [field: Bound] public float lineWidth { get; } = 6;

    /// <summary>Draws a line from the left edge to the right one.</summary>
    public void SetGraph_F_Line_H() => Draw((0, true, Alignment.MiddleCenter));

    /// <summary>Draws a line along the left edge.</summary>
    public void SetGraph_Graph_F_Line_V_Side() => Draw((1, true, Alignment.MiddleLeft));

    /// <summary>Draws a line along the upper half of the left edge.</summary>
    public void SetGraph_H_Line_V_Side() => Draw((1, false, Alignment.UpperLeft));

    /// <summary>Draws a corner: from the right edge to the middle, and up from there.</summary>
    public void SetGraph_Ruled_UpRight() => Draw((0, false, Alignment.MiddleRight), (1, false, Alignment.UpperCenter));

    /// <summary>Draws a corner: from the right edge to the left one, and up along it.</summary>
    public void SetGraph_Ruled_UpRightSide() => Draw((0, true, Alignment.MiddleCenter), (1, false, Alignment.UpperLeft));

    /// <summary>Mirrors the lines horizontally or vertically.</summary>
    public void SetInverse(bool isInverseX, bool isInverseY) =>
        Transform.LocalScale = Transform.LocalScale with { X = isInverseX ? -1 : 1, Y = isInverseY ? -1 : 1 };

    /// <summary>Colours the lines if they belong to the path of a winner.</summary>
    public void SetWinColor(bool isWin)
    {
        foreach (var line in lineImageList)
            line.Color = isWin ? TagColor.In(Color.White, WinColor) : Color.White;
    }

    void Draw(params ReadOnlySpan<(int axis, bool isFull, Alignment anchor)> lines)
    {
        foreach (var line in lineImageList)
            line.Object.Destroy();
        lineImageList.Clear();
        foreach (var (axis, isFull, anchor) in lines)
            CreateLineImage(axis, isFull, anchor);
    }

    // Lines are extended by half their width, so that corners have no gap. At the cell's edges they end exactly.
    void CreateLineImage(int axis, bool isFull, Alignment anchor)
    {
        var at = new Vector2((int)anchor % 3, 2 - (int)anchor / 3) * 0.5f;
        var length = isFull ? 1 : 0.5f;
        var start = (1 - length) * at[axis];
        var min = at;
        var max = at;
        var offsetMin = -at * lineWidth;
        var offsetMax = (Vector2.One - at) * lineWidth;
        min[axis] = start;
        max[axis] = start + length;
        offsetMin[axis] = start > 0 ? -lineWidth / 2 : 0;
        offsetMax[axis] = start + length < 1 ? lineWidth / 2 : 0;

        var image = new SceneObject("LineImage", Object, isUi: true).Add<Image>();
        image.IsHit = false;
        image.Rect.AnchorMin = min;
        image.Rect.AnchorMax = max;
        image.Rect.OffsetMin = offsetMin;
        image.Rect.OffsetMax = offsetMax;
        lineImageList.Add(image);
    }
}
