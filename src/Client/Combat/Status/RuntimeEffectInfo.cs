public sealed class RuntimeEffectInfo(int targetId, string iconName, bool reviveReset, float restTime) : IStatusEffectInfo
{
    public int id => targetId;
    public string iconName { get; } = iconName;
    public float restTime { get; private set; } = restTime;
    public bool reviveReset { get; } = reviveReset;
    public float effectValue => 0;

    public void ProgressTime(float time) => restTime -= time;
    public bool CheckSame(IStatusEffectInfo other) => other is RuntimeEffectInfo && other.id == id;
}
