using System.Globalization;

public sealed partial class QuestElement
{
    public ShowRewardType showRewardType;
    public ValueRangeLong rewardExpRange = new(), rewardJexpRange = new(), rewardMoneyRange = new();
    public readonly RewardItemInfo[] rewardItems = [new(), new(), new()];
    public int rewardGachaTicket, rewardShopCoin;
    public readonly PieceRateRewardInfo[] worldCollectRateRewardInfos = new PieceRateRewardInfo[3];
    public int rewardRankingThreshold;
    public ItemCountPair rankingRewardItemInfo = new();
    public PieceRateRewardInfo raidRateRewardInfo;

    public bool isShowRewardExp => ShowsExp && rewardExpRange.isValid;
    public bool isShowRewardJexp => ShowsExp && rewardJexpRange.isValid;
    public bool isShowRewardMoney => ShowsThings && rewardMoneyRange.isValid;
    public bool isShowRewardCurrency => ShowsThings && rewardShopCoin > 0;
    public bool isShowRewardTicket => ShowsThings && rewardGachaTicket > 0;
    public bool isShowRewardItem => ShowsThings && Array.Exists(rewardItems, reward => reward.isValid);

    bool ShowsExp => showRewardType is ShowRewardType.Exp or ShowRewardType.All;
    bool ShowsThings => showRewardType is ShowRewardType.Item or ShowRewardType.All;

    public struct RewardItemInfo()
    {
        public ItemCountPair itemInfo = new();

        /// <summary>Probability in percent that the player gets the reward.</summary>
        public float rate;

        public readonly bool isValid => rate > 0 && itemInfo.isValid;

        public override readonly string ToString() =>
            rate is > 0 and < 100 ? string.Create(CultureInfo.InvariantCulture, $"{itemInfo} ({rate}%)") : $"{itemInfo}";
    }

    public struct PieceRateRewardInfo(int exp, int jexp, int money)
    {
        public int exp = exp, jexp = jexp, money = money;
    }
}
