namespace LocalServer;

// Remedies and some skills take conditions away.
public partial class Afflictions
{
    /// <summary>The command of whatever helps. Behind it stand the conditions that it ends; without any it ends all that harm.</summary>
    public const string Remedy = "heal_condition";

    /// <summary>Ends what a remedy is for. The answer is whether there was anything to end.</summary>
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
