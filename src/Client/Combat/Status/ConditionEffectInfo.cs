/// <summary>A status condition, such as poison, in the list of status effects. It stays listed until the condition ends.</summary>
public sealed class ConditionEffectInfo(ConditionIconElement.Target targetId, float restTime) : IStatusEffectInfo
{
    public ConditionIconElement conditionIconElement => field ??= GlobalResources.instance.conditionIconData.Find(targetId);

    public int id => (int)targetId;
    public string iconName => conditionIconElement.iconName;
    public float restTime { get; private set; } = restTime;
    public bool reviveReset => true;
    public float effectValue => 0;
    public bool isShare => false;
    public string descText => conditionIconElement.descText;

    public void ProgressTime(float time) => restTime = Math.Max(restTime - time, 0);
    public void UpdateRestTime(float time) => restTime = time;
    public bool CheckSame(IStatusEffectInfo other) => other is ConditionEffectInfo && other.id == id;
}
