using GELM.Achievement;

/// <summary>Base class for achievement tests. The test server's answers contain the player's progress.</summary>
public abstract class AchievementTest : FieldTest
{
    protected readonly List<AchieveStatus> statuses = [];
    protected readonly List<AchieveClearInfo> clears = [];

    protected AchievementTest()
    {
        BuiltContent.LoadTexts(LanguageType.English);
        server.Answer<AchieveStatusListRequest>(_ => new AchieveStatusListResponsePacket { dataS = [.. statuses] })
            .Answer<AchieveClearListRequest>(_ => new AchieveClearListResponsePacket { clear_achieveS = [.. clears] })
            .Answer<AchieveClearCountAddRewardListRequest>(_ => new AchieveClearCountAddRewardListResponse());
    }

    protected static GlobalResources Tables => GlobalResources.instance;
    protected static AchieveData Deeds => GameSystem.inst.achieveData;

    protected static AchievementElement Deed(int no, string name, string category = "Rise", int money = 10, byte hide = 0) => new()
    {
        achive_no = no, name = name, categoryName = category, reward_money = money, hide = hide,
        kind = AchieveType.OverallSubjugate, value = { [0] = "4" },
    };

    public override void Dispose()
    {
        Tables.achievementData.Clear();
        Tables.achieveQuotaData.Clear();
        Tables.itemData.Clear();
        base.Dispose();
    }
}
