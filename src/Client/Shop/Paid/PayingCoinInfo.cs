using System.Collections;
using System.Text.Json;

/// <summary>Number of the account's coins and tickets, as sent by the web server.</summary>
public sealed class PayingCoinInfo
{
    int m_Coin, m_FreeCoin, m_GachaPoint;
    bool m_IsRequestError;
    string m_RequestStatusCode = "";

    public int Coin => m_Coin;
    public int FreeCoin => m_FreeCoin;
    public int PaidCoin => m_Coin - m_FreeCoin;

    /// <summary>Number of tickets with which prize draws can be paid.</summary>
    public int GachaPoint => m_GachaPoint;

    public bool IsRequestError => m_IsRequestError;
    public string RequestStatusCode => m_RequestStatusCode;

    /// <summary>
    /// Requests the number of coins and tickets. The owner component runs the request, so it continues if the caller stops waiting.
    /// </summary>
    public static IEnumerator Request(PayingCoinInfo coinInfo, Component owner)
    {
        coinInfo.m_Coin = 0;
        coinInfo.m_FreeCoin = 0;
        coinInfo.m_GachaPoint = 0;
        coinInfo.m_IsRequestError = false;
        coinInfo.m_RequestStatusCode = "";
        yield return owner.StartTask(WWWUtil.WebAPIRequestTask((text, error, status) =>
        {
            coinInfo.m_RequestStatusCode = status ?? "";
            coinInfo.m_IsRequestError = error is not null || !HttpUtil.ReadJson(text, coinInfo.Read);
        }, GameConstants.WebAPIHttpHost, "/utility/getcoin/", WWWUtil.GetWebAPIRequestParamBase()));
    }

    void Read(JsonElement json)
    {
        m_Coin = (int)json.GetProperty("coin").GetDouble();
        m_FreeCoin = json.TryGetProperty("free_coin", out var free) ? (int)free.GetDouble() : 0;
        m_GachaPoint = json.TryGetProperty("gacha_point", out var tickets) ? (int)tickets.GetDouble() : 0;
    }
}
