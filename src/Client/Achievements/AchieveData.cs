using System.Collections;

namespace GELM.Achievement;

/// <summary>What the player has achieved.</summary>
public sealed class AchieveData : Component
{
    readonly Dictionary<int, AchieveClearInfo> _clears = [];

    public TaskBlockGroup taskBlockGroup { get; } = new();

    /// <summary>Raised with the number of an achievement that was just made.</summary>
    public GameEvent<int> onAddNewClearAchieve { get; } = new();

    public static AchieveData Create(SceneObject? owner) => (owner ?? new(nameof(AchieveData))).Add<AchieveData>();

    /// <summary>Stops what is being fetched.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    /// <summary>False for all as long as the list was never fetched.</summary>
    public bool CheckAchieveClear(int achieveNo) => _clears.ContainsKey(achieveNo);

    public TaskHandle UpdateAchieveInfoAsync() => StartTask(Fetch());

    public void AchieveClear(int achieveNo)
    {
        if (_clears.TryAdd(achieveNo, new() { achive_no = achieveNo }))
            onAddNewClearAchieve.Raise(achieveNo);
    }

    IEnumerator Fetch()
    {
        yield return NetManager.inst.ExchangePacket<AchieveClearListResponsePacket>(reply =>
        {
            _clears.Clear();
            foreach (var clear in reply.clear_achieveS!)
                _clears[clear.achive_no] = clear;
        }, new AchieveClearListRequest());
    }
}
