using System.Collections;
using GELM.Quest;

namespace GELM.Achievement;

// Rewards for completing a given number of achievements in one group.
public partial class AchieveData
{
    public List<QuestQuotaInfo>? achieveQuotaInfoList { get; private set; }

    public IEnumerator AchieveQuotaInfoList(Action<List<QuestQuotaInfo>> dest, bool isForce = false)
    {
        if (isForce || achieveQuotaInfoList is null)
        {
            yield return AchieveInfoList();
            yield return QuestQuotaInfo.Fetch(list => achieveQuotaInfoList = list, CountClears);
        }
        dest(achieveQuotaInfoList ?? []);
    }

    public void UpdateQuotaInfo(int groupNo) => achieveQuotaInfoList?.Find(group => group.groupNo == groupNo)?.SetClearCount(CountClears(groupNo));

    /// <summary>Marks as claimed the reward for completing a given number of achievements.</summary>
    public void GainQuotaRewards(AchieveQuotaElement element) => QuestQuotaInfo.Gain(achieveQuotaInfoList, element);

    int CountClears(int groupNo) => achieveInfoList?.Count(info => info.isClear && info.element.achieveGroupNo == groupNo) ?? 0;
}
