namespace GELM.Quest;

/// <summary>Shows progress texts for several kinds of goals, each on a line of its own.</summary>
static class RateLines
{
    /// <summary>Creates the lines as copies of a hidden template. Empty ones are left out.</summary>
    public static void Show(Text pattern, IEnumerable<string> lines)
    {
        pattern.Object.Parent!.ClearCopies();
        foreach (var line in lines.Where(line => line.Length > 0))
            pattern.AddCopy().Value = line;
    }
}
