/// <summary>A status effect that the client itself adds. If its time is 0, it stays until it is removed.</summary>
public sealed class RuntimeEffectInfo(int targetId, string iconName, bool reviveReset, float restTime) : IStatusEffectInfo
{
    readonly bool _isEndless = restTime == 0;

    public int id => targetId;
    public string iconName { get; } = iconName;
    public float restTime { get; private set; } = restTime;
    public bool reviveReset { get; } = reviveReset;
    public float effectValue => 0;

    public void ProgressTime(float time) => restTime -= _isEndless ? 0 : time;
    public bool CheckSame(IStatusEffectInfo other) => other is RuntimeEffectInfo && other.id == id && other.iconName == iconName;
}
