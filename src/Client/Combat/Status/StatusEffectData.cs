/// <summary>All that affects the own character now and shows as an icon.</summary>
public sealed partial class StatusEffectData
{
    readonly List<IStatusEffectInfo> infoList = [];

    public GameEvent<IStatusEffectInfo> onAddStatusEffect { get; } = new();
    public GameEvent<IStatusEffectInfo> onRemoveStatusEffect { get; } = new();

    /// <summary>All of it, the oldest first.</summary>
    public IReadOnlyList<IStatusEffectInfo> infos => infoList;

    public void Add(int targetId, string iconName, bool reviveReset, float restTime) =>
        Add(new RuntimeEffectInfo(targetId, iconName, reviveReset, restTime));

    public void Add(IStatusEffectInfo entry)
    {
        infoList.Add(entry);
        onAddStatusEffect.Raise(entry);
    }

    public void Delete(int id) => Remove(infoList.Find(info => info is RuntimeEffectInfo && info.id == id));

    public void OnRevive() => RemoveAll(info => info.reviveReset);
    public void Clear() => RemoveAll(_ => true);

    public void Update()
    {
        foreach (var info in infoList)
            info.ProgressTime((float)Clock.Delta);
        // Without a time of its own an effect lasts until it is taken away.
        RemoveAll(info => info.restTime < 0 && info.restTime + Clock.Delta > 0);
    }

    void RemoveAll(Predicate<IStatusEffectInfo> match)
    {
        // Asked in every frame, which shall make no garbage.
        if (!infoList.Exists(match))
            return;
        foreach (var info in infoList.FindAll(match))
            Remove(info);
    }

    void Remove(IStatusEffectInfo? info)
    {
        if (info != null && infoList.Remove(info))
            onRemoveStatusEffect.Raise(info);
    }
}
