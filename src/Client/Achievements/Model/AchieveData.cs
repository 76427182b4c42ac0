using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Achievement;

/// <summary>Achievements of the player's own character, from the server's list and from later messages.</summary>
public sealed partial class AchieveData : Component
{
    const string AchieveInfoListKey = "AchieveInfoList";

    public TaskBlockGroup taskBlockGroup { get; } = new();

    /// <summary>One record for each achievement; null until the list is loaded.</summary>
    public List<AchievementInfo>? achieveInfoList { get; set; }

    /// <summary>Achievements that are currently visible in the player's list.</summary>
    public IEnumerable<AchievementInfo> showAchieveInfoList => achieveInfoList?.Where(IsShown) ?? [];

    /// <summary>ID of the character that the achievements belong to. Setting another ID clears all achievements.</summary>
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

    /// <summary>Cancels the running requests for the list of achievements.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public AchievementInfo? FindAchieveInfo(int achieveNo) => achieveInfoList?.Find(info => info.element.achive_no == achieveNo);
    public AchievementInfo? FindShowAchieveInfo(int achieveNo) => FindAchieveInfo(achieveNo) is { } info && IsShown(info) ? info : null;

    /// <summary>Whether an achievement is completed; false for all achievements until the list is loaded.</summary>
    public bool CheckAchieveClear(int achieveNo) => FindAchieveInfo(achieveNo) is { isClear: true };

    /// <summary>Achievements whose rewards the player can claim.</summary>
    public AchievementInfo[] GainWaitAchievementInfos() => [.. showAchieveInfoList.Where(info => info.hasGainWaitReward)];

    /// <summary>Loads the list again, since messages may have been missed while the connection was lost.</summary>
    public TaskHandle UpdateAchieveInfoAsync(Action<List<AchievementInfo>>? dest = null) => StartTask(AchieveInfoList(dest, isForce: true));

    /// <summary>
    /// Loads the list of achievements if it is missing or `isForce` is set. Calls during a running request wait for its result.
    /// </summary>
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

    /// <summary>Loads the list if necessary, and passes the visible achievements to the callback.</summary>
    public IEnumerator ShowAchieveInfoList(Action<List<AchievementInfo>> dest, bool isForce = false) =>
        AchieveInfoList(_ => dest([.. showAchieveInfoList]), isForce);

    // If the server does not respond, keep the old list, because an empty list would lock everything that requires an achievement.
    IEnumerator BuildAchieveInfoList(bool isForce)
    {
        AchieveStatus[] statuses = [];
        AchieveClearInfo[]? clears = null;
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return CommonApi.AchieveGetStatusListStart(list => statuses = list);
        // Request the completed achievements last. Achievements that are completed after this response arrive as separate messages.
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
