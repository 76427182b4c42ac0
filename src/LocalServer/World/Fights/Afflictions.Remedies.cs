namespace LocalServer;

// Removing status effects with medicine and skills.
public partial class Afflictions
{
    /// <summary>Script command that removes the listed status effects; without a list it removes all harmful ones.</summary>
    public const string Remedy = "heal_condition";

    /// <summary>Removes the status effects that a script command lists. Returns whether the actor had any of them.</summary>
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
