/// <summary>A status effect that raises or lowers a stat of the player's own character. It stays until it is removed.</summary>
public sealed class StatusEffectInfo(
    BuffIconElement.Target target, BuffIconElement.BuffType buffType, float effectValue, bool reviveReset, float restTime)
    : IStatusEffectInfo
{
    public BuffIconElement.BuffType buffType { get; } = buffType;
    public BuffIconElement? buffIconElement => field ??= GlobalResources.instance.buffIconData.Find(target, buffType);

    public int id => (int)target;
    public string iconName => buffIconElement?.icon_name ?? "";
    public float restTime { get; private set; } = restTime;
    public bool reviveReset { get; } = reviveReset;
    public float effectValue { get; } = effectValue;
    public string descText => buffIconElement?.descText ?? "";

    public void ProgressTime(float time) => restTime = Math.Max(restTime - time, 0);
    public bool CheckSame(IStatusEffectInfo other) => other is StatusEffectInfo status && status.id == id && status.buffType == buffType;
}
