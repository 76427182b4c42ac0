using System.Collections;

namespace GELM.Quest;

// What many quests of a group bring together.
public sealed partial class QuestData
{
    const string questQuotaInfoListKey = "QuestQuotaInfoList";

    public List<QuestQuotaInfo>? questQuotaInfoList { get; set; }

    public IEnumerator QuestQuotaInfoList(Action<List<QuestQuotaInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(questQuotaInfoListKey));
        using (taskBlockGroup.Block(questQuotaInfoListKey))
        {
            if (isForce || questQuotaInfoList is null)
                yield return BuildQuestQuotaInfoList();
        }
        dest?.Invoke(questQuotaInfoList ?? []);
    }

    /// <summary>Marks a reward as taken.</summary>
    public void GainQuotaRewards(AchieveQuotaElement? quotaElement)
    {
        foreach (var progress in questQuotaInfoList?.SelectMany(group => group.progressInfoList) ?? [])
            progress.isGained |= progress.quotaElement.id == quotaElement?.id;
    }

    public void GainQuotaRewards(int quotaId) => GainQuotaRewards(GlobalResources.instance.achieveQuotaData.Find(quotaId));

    IEnumerator BuildQuestQuotaInfoList()
    {
        yield return QuestInfoList();
        var (quotas, gained) = (GlobalResources.instance.achieveQuotaData.elements, new HashSet<int>());
        if (quotas.Length > 0)
            yield return CommonApi.AchieveClearCountAddRewardList(reply =>
                gained = [.. reply.achieve_clear_count_add_reward_infoS!.Where(info => info.gainFlag).Select(info => info.rewardID)]);

        var groups = questQuotaInfoList ??= [];
        groups.Clear();
        foreach (var quota in quotas)
        {
            var group = groups.Find(group => group.groupNo == quota.groupNo);
            if (group is null)
                groups.Add(group = new()
                {
                    groupNo = quota.groupNo,
                    clearCount = questInfoList.Count(quest => quest.isClear && quest.element.groupNo == quota.groupNo),
                });
            group.progressInfoList.Add(new(quota, group.clearCount >= quota.clearCount, gained.Contains(quota.id)));
        }
    }
}
