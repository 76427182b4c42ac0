/// <summary>All status effects on the player's own character that are shown as icons.</summary>
public sealed partial class StatusEffectData
{
    readonly List<IStatusEffectInfo> infoList = [];

    public GameEvent<IStatusEffectInfo> onAddStatusEffect { get; } = new();
    public GameEvent<IStatusEffectInfo> onRemoveStatusEffect { get; } = new();

    /// <summary>All status effects, oldest first.</summary>
    public IReadOnlyList<IStatusEffectInfo> infos => infoList;

    public void Add(int targetId, string iconName, bool reviveReset, float restTime) =>
        Add(new RuntimeEffectInfo(targetId, iconName, reviveReset, restTime));

    public void Add(BuffIconElement.Target target, BuffIconElement.BuffType buffType, float effectValue, bool reviveReset, float restTime) =>
        Add(new StatusEffectInfo(target, buffType, effectValue, reviveReset, restTime));

    public void Add(ConditionIconElement.Target targetId, float restTime) => Add(new ConditionEffectInfo(targetId, restTime));

    /// <summary>Adds a status effect, unless it is already listed.</summary>
    public void Add(IStatusEffectInfo entry)
    {
        // A duplicate is dropped and the listed entry keeps its own time and value: adding a
        // condition with 30 seconds while the same one has 5 left leaves 5. UpdateRestTime is the
        // way to change the time of a listed condition.
        if (infoList.Exists(info => info.CheckSame(entry)))
            return;
        infoList.Add(entry);
        onAddStatusEffect.Raise(entry);
    }

    /// <summary>
    /// The type test matters because the kinds of effect number their ids independently: a
    /// condition may have the same id as a runtime effect and must stay.
    /// </summary>
    public void Delete(int id) => Remove(infoList.Find(info => info is RuntimeEffectInfo && info.id == id));

    public void Delete(BuffIconElement.Target target, BuffIconElement.BuffType buffType) =>
        Remove(infoList.Find(info => info is StatusEffectInfo status && status.id == (int)target && status.buffType == buffType));

    public void Delete(ConditionIconElement.Target targetId) => Remove(Find(targetId));

    /// <summary>Changes the remaining time of a status condition.</summary>
    public void UpdateRestTime(ConditionIconElement.Target targetId, float restTime) => Find(targetId)?.UpdateRestTime(restTime);

    public void Update()
    {
        // Only the times change here. Expired entries are removed after the loop, because changing
        // the list during the enumeration would throw an exception.
        foreach (var info in infoList)
            info.ProgressTime((float)Clock.GameDelta);
        // The test is "below 0", not "0 or below", because 0 also marks an endless runtime effect.
        // StatusEffectInfo and ConditionEffectInfo stop counting at 0, so they stay listed until
        // they are removed explicitly. A runtime effect with 1 second left and frames of 0.4
        // seconds goes to 0.6, 0.2 and -0.2, and is removed in the third frame.
        RemoveAll(info => info.restTime < 0);
    }

    public void OnRevive() => RemoveAll(info => info.reviveReset);
    public void Clear() => RemoveAll(_ => true);

    ConditionEffectInfo? Find(ConditionIconElement.Target targetId) =>
        infoList.Find(info => info is ConditionEffectInfo && info.id == (int)targetId) as ConditionEffectInfo;

    void RemoveAll(Predicate<IStatusEffectInfo> match)
    {
        // This runs in every frame, so do not allocate memory if there is nothing to remove.
        if (!infoList.Exists(match))
            return;
        // FindAll returns a separate list, so Remove can change infoList during the loop.
        foreach (var info in infoList.FindAll(match))
            Remove(info);
    }

    void Remove(IStatusEffectInfo? info)
    {
        // The event is raised only if the entry was really in the list. Null, which the searches
        // in the Delete methods return if nothing matches, is ignored.
        if (info is not null && infoList.Remove(info))
            onRemoveStatusEffect.Raise(info);
    }
}
