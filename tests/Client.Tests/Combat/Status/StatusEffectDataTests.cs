/*
 * Checks when status icons are announced as added or removed. The constructor subscribes to both
 * events and writes each one to _changes, so the tests compare a log of events instead of reading
 * the data itself. Expiry needs Run, which moves the clock and then calls Update.
 */
using static BuffIconElement;
using Kind = ConditionIconElement.Target;

public class StatusEffectDataTests : GameTest
{
    readonly StatusEffectData _data = new();
    readonly List<string> _changes = [];

    public StatusEffectDataTests()
    {
        _data.onAddStatusEffect.Add(entry => _changes.Add("+" + NameOf(entry)));
        _data.onRemoveStatusEffect.Add(entry => _changes.Add("-" + NameOf(entry)));
    }

    /// <summary>
    /// The letter is the first of the entry's type name, so a condition and a buff with the same id
    /// stay distinct, as in C1 and S1.
    /// </summary>
    static string NameOf(IStatusEffectInfo entry) => $"{entry.GetType().Name[0]}{entry.id}";

    void Run(double seconds)
    {
        GameLoop.Step(seconds);
        _data.Update();
    }

    [Fact]
    public void RepeatedStatusEffectShowsOnlyOneIcon()
    {
        _data.Add(Kind.Stun, 3);
        _data.Add(Kind.Stun, 9);
        _data.Add(Target.VIT, BuffType.Up, 5, false, 0);
        _data.Add(Target.VIT, BuffType.Down, 5, false, 0);
        _data.Add(1, "a", false, 0);
        _data.Add(1, "b", false, 0);
        Assert.Equal(["+C1", "+S1", "+S1", "+R1", "+R1"], _changes);
        _data.Delete(Target.VIT, BuffType.Down);
        // Id 7 was never added, so deleting it must raise no event and leave "-S1" last.
        _data.Delete(7);
        Assert.Equal("-S1", _changes[^1]);
    }

    [Fact]
    public void OnlyClientTimedStatusIconsExpireByThemselves()
    {
        _data.Add(999, "boost_start", false, 0);
        _data.Add(998, "soon", false, 1);
        _data.Add(Kind.Sleep, 1);
        Run(0.6);
        Run(0.6);
        Run(5);
        Assert.Equal("-R998", _changes[^1]);
        // Three additions and one removal: the condition stays although its time of 1 has passed,
        // and so does the entry with time 0.
        Assert.Equal(4, _changes.Count);
    }

    [Fact]
    public void RevivalRemovesOnlyMarkedStatusEffects()
    {
        _data.Add(Kind.Curse, 3);
        _data.Add(Target.STR, BuffType.Up, 5, true, 0);
        _data.Add(Target.ATK, BuffType.Up, 5, false, 0);
        _data.OnRevive();
        Assert.Equal(["-C20", "-S0"], _changes[3..]);
        _data.Clear();
        Assert.Equal("-S7", _changes[^1]);
    }
}
