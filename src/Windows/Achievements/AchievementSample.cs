using System.Runtime.CompilerServices;
using GELM.Quest;

namespace GELM.Achievement;

/// <summary>
/// Sample data for the window preview: every third achievement is completed, and every second of these still has a reward to take.
/// </summary>
static class AchievementSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<AchievementContentView>(Fill);

    static void Fill(AchievementContentView view)
    {
        var deeds = GameSystem.inst.achieveData;
        deeds.achieveInfoList = [.. GlobalResources.instance.achievementData.FindAll(_ => true).Select((deed, at) => new AchievementInfo(deed)
        {
            status = new() { value_a = deed.denominatorValue / 3 },
            clearInfo = at % 3 == 0 ? new() { gained = at % 2 == 0 } : null,
        })];
        QuestQuotaInfo quota = new() { groupNo = deeds.achieveInfoList[0].element.achieveGroupNo, clearCount = 5 };
        quota.progressInfoList.AddRange(GlobalResources.instance.achieveQuotaData.elements.Where(step => step.groupNo == quota.groupNo)
            .Select(step => new QuestQuotaProgressInfo(step, step.clearCount <= quota.clearCount, isGained: false)));
        view.Object.Add<AchievementContentViewController>().SetContent([.. deeds.showAchieveInfoList], [quota]);
    }
}
