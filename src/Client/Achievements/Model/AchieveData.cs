using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Achievement;

/// <summary>Deeds of the player's character, from the server's list and from later messages.</summary>
public sealed partial class AchieveData : Component
{
    const string AchieveInfoListKey = "AchieveInfoList";

    public TaskBlockGroup taskBlockGroup { get; } = new();

    /// <summary>A record for each deed; null before the list is first loaded.</summary>
    public List<AchievementInfo>? achieveInfoList { get; set; }

    /// <summary>Deeds that the player can see in the list now.</summary>
    public IEnumerable<AchievementInfo> showAchieveInfoList => achieveInfoList?.Where(IsShown) ?? [];

    /// <summary>Character to whom the deeds belong. If it changes, all deeds are cleared.</summary>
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

    /// <summary>Stops the running requests for the list of deeds.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public AchievementInfo? FindAchieveInfo(int achieveNo) => achieveInfoList?.Find(info => info.element.achive_no == achieveNo);
    public AchievementInfo? FindShowAchieveInfo(int achieveNo) => FindAchieveInfo(achieveNo) is { } info && IsShown(info) ? info : null;

    /// <summary>Whether a deed is done; false for all deeds until the list is loaded.</summary>
    public bool CheckAchieveClear(int achieveNo) => FindAchieveInfo(achieveNo) is { isClear: true };

    /// <summary>Deeds whose rewards can be fetched.</summary>
    public AchievementInfo[] GainWaitAchievementInfos() => [.. showAchieveInfoList.Where(info => info.hasGainWaitReward)];

    /// <summary>Loads the list again, since messages may have been missed while the connection was lost.</summary>
    public TaskHandle UpdateAchieveInfoAsync(Action<List<AchievementInfo>>? dest = null) => StartTask(AchieveInfoList(dest, isForce: true));

    /// <summary>Loads the list of deeds if it is unknown or must be renewed. Callers that come meanwhile wait for the same list.</summary>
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

    /// <summary>Loads the list if necessary, and calls back with the deeds that the player can see.</summary>
    public IEnumerator ShowAchieveInfoList(Action<List<AchievementInfo>> dest, bool isForce = false) =>
        AchieveInfoList(_ => dest([.. showAchieveInfoList]), isForce);

    // If no response comes, the old list stays. An empty one would lock everything that needs a deed.
    IEnumerator BuildAchieveInfoList(bool isForce)
    {
        AchieveStatus[] statuses = [];
        AchieveClearInfo[]? clears = null;
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return CommonApi.AchieveGetStatusListStart(list => statuses = list);
        // Completed deeds are requested last. Those that are done after this response arrive as messages.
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
