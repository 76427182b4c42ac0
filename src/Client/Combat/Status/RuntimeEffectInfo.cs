/// <summary>Something that the game itself shows. With a time of 0 it lasts until it is taken away.</summary>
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
