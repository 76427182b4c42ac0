namespace GELM.Quest;

/// <summary>Tells how much of each kind is done, a line for each.</summary>
static class RateLines
{
    /// <summary>Writes the lines anew, beside a pattern that is never seen itself. Empty ones take no room.</summary>
    public static void Show(Text pattern, IEnumerable<string> lines)
    {
        pattern.Object.Parent!.ClearCopies();
        foreach (var line in lines.Where(line => line.Length > 0))
            pattern.AddCopy().Value = line;
    }
}
