using static BuffIconElement;
using static StringTable.TableData;

namespace GELM.Achievement;

// What an achievement brings for a while.
public static partial class META
{
    /// <summary>Tells what somebody who has just made it is better at, and shows it.</summary>
    public static void AchieveBuffCreate(AchievementElement ele)
    {
        if (AchievementBoost.Parse(ele.buff) is not { } boost)
            return;
        Chat.AddSystemMessage(StringTable.GetStringTable(boost.Target switch
        {
            Target.ALL_STATUS => AchievementClearUI2,
            Target.EXP => AchievementClearUI3,
            _ => AchievementClearUI4,
        }, boost.Amount));
        PlayerController.inst?.SetLoginBornusBuf((float)boost.Length.TotalSeconds, effCreate: true, boost.Target);
    }
}
