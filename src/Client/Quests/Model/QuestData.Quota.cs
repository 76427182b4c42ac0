using System.Collections;

namespace GELM.Quest;

// Rewards for completing a given number of quests in one group.
public sealed partial class QuestData
{
    const string QuestQuotaInfoListKey = "QuestQuotaInfoList";

    public List<QuestQuotaInfo>? questQuotaInfoList { get; set; }

    public IEnumerator QuestQuotaInfoList(Action<List<QuestQuotaInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(QuestQuotaInfoListKey));
        using (taskBlockGroup.Block(QuestQuotaInfoListKey))
        {
            if (isForce || questQuotaInfoList is null)
                yield return BuildQuestQuotaInfoList();
        }
        dest?.Invoke(questQuotaInfoList ?? []);
    }

    /// <summary>Marks a reward as claimed.</summary>
    public void GainQuotaRewards(AchieveQuotaElement? quotaElement) => QuestQuotaInfo.Gain(questQuotaInfoList, quotaElement);

    public void GainQuotaRewards(int quotaId) => GainQuotaRewards(GlobalResources.instance.achieveQuotaData.Find(quotaId));

    IEnumerator BuildQuestQuotaInfoList()
    {
        yield return QuestInfoList();
        yield return QuestQuotaInfo.Fetch(list => questQuotaInfoList = list,
            groupNo => questInfoList.Count(quest => quest.isClear && quest.element.groupNo == groupNo));
    }
}
