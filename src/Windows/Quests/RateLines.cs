namespace GELM.Quest;

/// <summary>Tells how much of each kind is done, a line for each.</summary>
static class RateLines
{
    /// <summary>Writes the lines anew, beside a pattern that is never seen itself. Empty ones take no room.</summary>
    public static void Show(Text pattern, IEnumerable<string> lines)
    {
        var parent = pattern.Object.Parent!;
        foreach (var old in parent.Children.Where(child => child.Active).ToArray())
            old.Destroy();
        foreach (var line in lines.Where(line => line.Length > 0))
        {
            var copy = pattern.Object.Clone(parent);
            copy.Get<Text>()!.Value = line;
            copy.Active = true;
        }
    }
}
