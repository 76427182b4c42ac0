namespace LocalServer;

// Medicine and some skills remove conditions.
public partial class Afflictions
{
    /// <summary>Script command that removes conditions. It lists them; without a list it removes all harmful ones.</summary>
    public const string Remedy = "heal_condition";

    /// <summary>Removes the conditions that a remedy names, and returns whether there were any.</summary>
    public bool Cure(ScriptCommand remedy, double now)
    {
        var words = remedy.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var ended = _running.Keys.Where(word => words.Length == 0 ? Condition.IsHarm(word) : words.Contains(word)).ToArray();
        foreach (var word in ended)
        {
            if (_behind.TryGetValue(word, out var next) && Change.IsHarm(word, next.Value))
                _behind.Remove(word);
            End(word, now);
        }
        return ended.Length > 0;
    }
}
