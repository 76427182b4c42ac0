using System.Collections;

namespace GELM.Quest;

/// <summary>Progress towards the rewards for completing a given number of quests or achievements in one group.</summary>
public sealed class QuestQuotaInfo
{
    public int groupNo;
    public int clearCount;
    public List<QuestQuotaProgressInfo> progressInfoList { get; } = [];

    public int maxClearCount => progressInfoList.Select(progress => progress.quotaElement.clearCount).DefaultIfEmpty().Max();

    /// <summary>Creates a record for each group that has such rewards.</summary>
    /// <param name="dest">Receives the records.</param>
    /// <param name="countClears">Returns the number of completed quests or achievements in a group.</param>
    public static IEnumerator Fetch(Action<List<QuestQuotaInfo>> dest, Func<int, int> countClears)
    {
        var quotas = GlobalResources.instance.achieveQuotaData.elements;
        var gained = new HashSet<int>();
        if (quotas.Length > 0)
            yield return CommonApi.AchieveClearCountAddRewardList(reply =>
                gained = [.. reply.achieve_clear_count_add_reward_infoS!.Where(info => info.gainFlag).Select(info => info.rewardID)]);

        var groups = new List<QuestQuotaInfo>();
        foreach (var quota in quotas)
        {
            var group = groups.Find(group => group.groupNo == quota.groupNo);
            if (group is null)
            {
                group = new() { groupNo = quota.groupNo, clearCount = countClears(quota.groupNo) };
                groups.Add(group);
            }
            group.progressInfoList.Add(new(quota, group.clearCount >= quota.clearCount, gained.Contains(quota.id)));
        }
        dest(groups);
    }

    /// <summary>Marks a reward as claimed.</summary>
    public static void Gain(List<QuestQuotaInfo>? groups, AchieveQuotaElement? element)
    {
        foreach (var progress in groups?.SelectMany(group => group.progressInfoList) ?? [])
            progress.isGained |= progress.quotaElement.id == element?.id;
    }

    public void SetClearCount(int count)
    {
        clearCount = count;
        progressInfoList.ForEach(progress => progress.isClear = count >= progress.quotaElement.clearCount);
    }
}

/// <summary>A reward for completing a given number of quests or achievements.</summary>
public sealed class QuestQuotaProgressInfo(AchieveQuotaElement quotaElement, bool isClear, bool isGained)
{
    public AchieveQuotaElement quotaElement { get; } = quotaElement;
    public bool isClear { get; set; } = isClear;
    public bool isGained { get; set; } = isGained;
}
