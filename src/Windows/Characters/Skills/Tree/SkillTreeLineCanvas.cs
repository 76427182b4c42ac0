/// <summary>Draws the lines between the nodes of a skill tree.</summary>
public sealed class SkillTreeLineCanvas : Component
{
    readonly List<SkillTreeLine> lineList = [];

    [Bound] SkillTreeLine originLineObj = null!;
    [Bound] Color _learnedColor = new(1, 0, 0), _unlearnedColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>Width of the gap between two columns, in which lines turn.</summary>
    public float spacing { get; set; }

    /// <summary>Draws a line from a point to another one further right. Lines to learned skills lie above the others.</summary>
    public void DrawLine(Vector2 start, Vector2 end, bool isLearned)
    {
        var line = GetLine();
        line.Object.Active = true;
        line.Draw(start, end, spacing, isLearned ? _learnedColor : _unlearnedColor);
        line.Object.SiblingIndex = isLearned ? Object.Children.Count - 1 : 0;
    }

    public void Clear() => lineList.ForEach(line => line.Object.Active = false);

    SkillTreeLine GetLine()
    {
        if (lineList.Find(line => !line.Object.Active) is { } free)
            return free;
        var line = originLineObj.AddCopy(Object);
        lineList.Add(line);
        return line;
    }
}

/// <summary>Line that consists of up to three straight pieces and turns close to its upper end.</summary>
public sealed class SkillTreeLine : Component
{
    const int lineSize = 6;
    const float spacerAdjustSizeX = 4;

    readonly List<SceneObject> lineObjList = [];

    [Bound] Image originLineImage = null!;

    public void Draw(Vector2 start, Vector2 end, float spacer, Color color)
    {
        lineObjList.ForEach(piece => piece.Destroy());
        lineObjList.Clear();
        ReSize(start, end);
        var width = Object.Rect.Width;
        var turn = spacer + spacerAdjustSizeX;
        if (start.Y == end.Y)
        {
            CreateLine("Start Line", new(0, 1), width, color);
            return;
        }
        var isDown = start.Y > end.Y;
        if (!isDown)
            turn = width - turn;
        CreateLine("Start Line", new(0, isDown ? 1 : 0), turn, color);
        CreateVerticalLine(turn, color);
        CreateLine("End Line", new(1, isDown ? 0 : 1), width - turn, color);
    }

    void ReSize(Vector2 start, Vector2 end)
    {
        var half = new Vector2(0, lineSize / 2f);
        Object.Rect.OffsetMin = Vector2.Min(start, end) - half;
        Object.Rect.OffsetMax = Vector2.Max(start, end) + half;
    }

    /// <summary>Creates a straight piece of a line, beginning at the given corner of the rectangle that the whole line covers.</summary>
    void CreateLine(string name, Vector2 corner, float length, Color color)
    {
        var rect = CreatePiece(name, color);
        rect.AnchorMin = corner;
        rect.AnchorMax = corner;
        rect.Pivot = corner;
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = new(length, lineSize);
    }

    void CreateVerticalLine(float x, Color color)
    {
        var rect = CreatePiece("Vertical Line", color);
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = new(0, 1);
        rect.Pivot = new(0.5f, 1);
        rect.AnchoredPosition = new(x, 0);
        rect.SizeDelta = new(lineSize, 0);
    }

    LayoutRect CreatePiece(string name, Color color)
    {
        var piece = originLineImage.AddCopy();
        piece.Object.Name = name;
        piece.Color = color;
        lineObjList.Add(piece.Object);
        return piece.Object.Rect;
    }
}
