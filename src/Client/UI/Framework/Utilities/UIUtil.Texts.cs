// Measures texts with the settings of a label, to find out how much text fits into it.
public static partial class UIUtil
{
    public static float GetPreferredWidth(Text label, string value) =>
        Text.Try(value, label.Settings with { SmallestSize = 0, Wraps = false, Overflow = TextOverflow.Show }, new(float.PositiveInfinity)).Extent.X;

    public static bool IsOverSize(Text label, float preferredWidth) => label.Rect.Width < preferredWidth;

    /// <summary>Number of characters of the given text that fit into the label. Tags in the text are included in the number.</summary>
    public static int GetTextCountVisible(Text label, string value) =>
        Text.Try(value, label.Settings with { Overflow = TextOverflow.Truncate }, label.Rect.Size).VisibleLength;

    public static string GetTextWithEllipsis(Text label, string value)
    {
        if (!IsOverSize(label, GetPreferredWidth(label, value)))
            return value;
        var fits = 0;
        var next = 0;
        while (next < value.Length)
        {
            next = NextCut(value, next);
            if (IsOverSize(label, GetPreferredWidth(label, value[..next] + ellipsis)))
                break;
            fits = next;
        }
        return CloseColor(value[..fits] + ellipsis);
    }

    public static void SetTextWithMultiLineBestFit(Text label, string value)
    {
        label.Wraps = true;
        label.Overflow = TextOverflow.Truncate;
        var smallest = label.FontSize;
        while (smallest > 2 && !Text.Try(value, label.Settings with { SmallestSize = smallest }, label.Rect.Size).IsComplete)
            smallest -= 2;
        label.SmallestSize = smallest;
        label.Value = value;
    }

    public static void FitTextParentRect(Text label, bool fitVertical, bool fitHorizontal)
    {
        if (label.Rect.Parent is not { } parent
            || fitHorizontal && parent.Width <= label.PreferredWidth
            || fitVertical && parent.Height <= label.PreferredHeight)
            return;
        var fitter = label.GetOrAddComponent<SizeFitter>();
        fitter.FitsWidth = fitHorizontal;
        fitter.FitsHeight = fitVertical;
    }

    // End of the character or tag that begins at an index. A text may only be cut at such positions.
    static int NextCut(string text, int start)
    {
        if (text[start] == '<' && RichTextTag.Match(text, start) is { Success: true } tag && tag.Index == start)
            return start + tag.Length;
        return start + System.Globalization.StringInfo.GetNextTextElementLength(text, start);
    }
}
