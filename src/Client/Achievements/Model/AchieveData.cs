using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Achievement;

/// <summary>The achievements of the own character: what the server last told, and what was made since.</summary>
public sealed partial class AchieveData : Component
{
    const string AchieveInfoListKey = "AchieveInfoList";

    public TaskBlockGroup taskBlockGroup { get; } = new();

    /// <summary>One record for each achievement that there is; none before the first fetch.</summary>
    public List<AchievementInfo>? achieveInfoList { get; set; }

    /// <summary>Those that a player may see in a list now.</summary>
    public IEnumerable<AchievementInfo> showAchieveInfoList => achieveInfoList?.Where(IsShown) ?? [];

    /// <summary>Whose achievements these are. To set another number forgets them all.</summary>
    public int lastInitPlayerNo
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            achieveInfoList = null;
            achieveQuotaInfoList = null;
            favoriteCategoryNos = null;
            newAchieveList.Clear();
        }
    }

    public static AchieveData Create(SceneObject? owner) => (owner ?? new(nameof(AchieveData))).Add<AchieveData>();

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.achieveData.lastInitPlayerNo = 0);

    /// <summary>Stops what is being fetched.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public AchievementInfo? FindAchieveInfo(int achieveNo) => achieveInfoList?.Find(info => info.element.achive_no == achieveNo);
    public AchievementInfo? FindShowAchieveInfo(int achieveNo) => FindAchieveInfo(achieveNo) is { } info && IsShown(info) ? info : null;

    /// <summary>False for all as long as the list was never fetched.</summary>
    public bool CheckAchieveClear(int achieveNo) => FindAchieveInfo(achieveNo) is { isClear: true };

    /// <summary>Whose rewards wait to be taken.</summary>
    public AchievementInfo[] GainWaitAchievementInfos() => [.. showAchieveInfoList.Where(info => info.hasGainWaitReward)];

    /// <summary>Asks the server again, since news may have been missed while the line was broken.</summary>
    public TaskHandle UpdateAchieveInfoAsync(Action<List<AchievementInfo>>? dest = null) => StartTask(AchieveInfoList(dest, isForce: true));

    /// <summary>Fetches the achievements if they are not known, or once more. Further callers wait for the same list.</summary>
    public IEnumerator AchieveInfoList(Action<List<AchievementInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(AchieveInfoListKey));
        using (taskBlockGroup.Block(AchieveInfoListKey))
        {
            lastInitPlayerNo = PlayerController.inst.playerNo;
            if (isForce || achieveInfoList is null)
                yield return BuildAchieveInfoList(isForce);
        }
        UpdateGainRewardNotify();
        dest?.Invoke(achieveInfoList ?? []);
    }

    /// <summary>The list as the window shows it.</summary>
    public IEnumerator ShowAchieveInfoList(Action<List<AchievementInfo>> dest, bool isForce = false) =>
        AchieveInfoList(_ => dest([.. showAchieveInfoList]), isForce);

    // A list without what was made would close what is open, so that the old one stays when no answer comes.
    IEnumerator BuildAchieveInfoList(bool isForce)
    {
        AchieveStatus[] statuses = [];
        AchieveClearInfo[]? clears = null;
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return CommonApi.AchieveGetStatusListStart(list => statuses = list);
        // What is made after this answer is told only once. So it comes last.
        yield return CommonApi.AchieveGetClearInfoListStart(list => clears = list);
        if (clears is null)
            yield break;
        var status = statuses.ToLookup(status => status.achive_no);
        var clear = clears.ToLookup(clear => clear.achive_no);
        achieveInfoList = [.. GlobalResources.instance.achievementData.FindAll(element => element.achive_no > 0 && element.isPermitLocale)
            .Select(element => new AchievementInfo(element)
        {
            status = META.CreateSupplementAchieveStatus(element, clears) ?? (status[element.achive_no] is var counts && counts.Any() ? counts.First() : null),
            clearInfo = clear[element.achive_no] is var made && made.Any() ? made.First() : null,
            isNew = newAchieveList.Contains(element),
            isFavorite = favoriteCategoryNos!.Contains(element.categoryNo),
        })];
    }

    bool IsShown(AchievementInfo info) => info.element is { hide: not AchievementElement.NeverListed } element
        && (info.clearInfo is not null || element.hide == AchievementElement.Listed)
        && (element.isDuringPeriod(SceneManager.serverTimeManager.EmulationTime) || info.hasGainWaitReward)
        && Array.TrueForAll(element.showConditionAchieveIds, CheckAchieveClear);
}
