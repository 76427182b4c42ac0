using System.Text.Json;

// Limits for the number of times that a player can make a prize draw: in total, during the sale, and per day.
public partial class GachaDetailInfo
{
    /// <summary>Number of draws that the player has made in total. The web server's response does not contain this value.</summary>
    public int total_revolving;
    public int revolving_limit, sales_period_revolving_limit, daily_revolving_limit;
    public int user_revolving, user_sales_period_revolving, user_daily_revolving;

    public bool hasTotalRevolingLimit => revolving_limit < unlimited;
    public bool hasPeriodRevolingLimit => sales_period_revolving_limit < unlimited;
    public bool hasDailyRevolingLimit => daily_revolving_limit < unlimited;
    public bool hasRevolingLimit => hasTotalRevolingLimit || hasPeriodRevolingLimit || hasDailyRevolingLimit;

    public bool isOverTotalRevoling => hasTotalRevolingLimit && user_revolving >= revolving_limit;
    public bool isOverPeriodRevoling => hasPeriodRevolingLimit && user_sales_period_revolving >= sales_period_revolving_limit;
    public bool isOverDailyRevoling => hasDailyRevolingLimit && user_daily_revolving >= daily_revolving_limit;
    public bool isOverRevoling => isOverTotalRevoling || isOverPeriodRevoling || isOverDailyRevoling;

    /// <summary>Whether a character of the account has already made today's free prize draw.</summary>
    public bool isTaken => category == (int)GachaCategory.Free && free_remaining < 1;

    static int unlimited => GlobalResources.instance.constData.paidShopGachaSpinUnLimitThreshold;

    void SetUnlimited()
    {
        revolving_limit = unlimited;
        sales_period_revolving_limit = unlimited;
        daily_revolving_limit = unlimited;
    }

    void SetLimits(JsonElement json)
    {
        revolving_limit = json.Int("revolving_limit", unlimited);
        sales_period_revolving_limit = json.Int("sales_period_revolving_limit", unlimited);
        daily_revolving_limit = json.Int("daily_revolving_limit", unlimited);
        user_revolving = json.Int("user_revolving");
        user_sales_period_revolving = json.Int("user_sales_period_revolving");
        user_daily_revolving = json.Int("user_daily_revolving");
    }
}
