/// <summary>Finds the player's current day in the calendar of daily gifts, and the gift of a day.</summary>
public static class LoginBonusUtil
{
    /// <summary>Number of daily gifts in one series. Logging in on this many days completes it.</summary>
    public const int continuousLoginBonusMaxCount = 7;

    const int UsualFinalDay = 360;

    public enum LoginBonusExtractionKind { None, Item, MagicStone, GachaTicket }

    /// <summary>Gift of a day, as shown in windows.</summary>
    public struct LoginBonusExtractionData
    {
        public LoginBonusExtractionKind kind;
        public ItemElement? itemElement;
        public string iconPath, name;
        public int count;
    }

    public static int GetFinalDay() => GlobalResources.instance.loginBonussData.GetFinalDay()?.day ?? UsualFinalDay;

    public static int GetTotalGainCount(int total_gain) => total_gain == 0 ? 1 : DayOf(total_gain, GetFinalDay());

    public static bool Is2ndCycle(int total_gain) => total_gain > GetFinalDay();

    /// <summary>Day within the current series of gifts.</summary>
    public static int GetGainCount(int total_gain) => total_gain == 0 ? 0 : DayOf(total_gain, continuousLoginBonusMaxCount);

    public static LoginBonusExtractionData ExtractionLoginBonusData(LoginBonussElement? element, bool is2ndCycle)
    {
        var gift = new LoginBonusExtractionData { iconPath = "", name = "" };
        if (element is null)
            return gift;
        element.GetBonusDetailInfo(is2ndCycle, out var itemNo, out var itemCount, out var coins, out var tickets);
        if (itemNo >= 1)
        {
            if (GlobalResources.instance.itemData.Find(itemNo) is { } item)
                gift = new() { kind = LoginBonusExtractionKind.Item, itemElement = item, iconPath = item.iconPath, name = item.jpName, count = itemCount };
        }
        else if (coins > 0)
            gift = new()
            {
                kind = LoginBonusExtractionKind.MagicStone, iconPath = "magicstone_b",
                name = StringTable.GetStringTable(StringTable.TableData.LoginBonusUI27), count = coins,
            };
        else if (tickets > 0)
            gift = new()
            {
                kind = LoginBonusExtractionKind.GachaTicket, iconPath = "gacha_ticket",
                name = StringTable.GetStringTable(StringTable.TableData.LoginBonusUI28), count = tickets,
            };
        return gift;
    }

    public static OkDialogWithItem CreateLoginBonusDialog(Action<bool>? callback, string title, string message, LoginBonussElement? element, bool is2ndCycle) =>
        CreateLoginBonusDialog(callback, title, message, ExtractionLoginBonusData(element, is2ndCycle));

    public static OkDialogWithItem CreateLoginBonusDialog(Action<bool>? callback, string title, string message, LoginBonusExtractionData data)
    {
        var dialog = OkDialogWithItem.Create(callback, title, message);
        dialog.SetItem(data.iconPath, data.name, data.count);
        return dialog;
    }

    /// <summary>Converts an ever-growing count of days to the day within a repeating cycle.</summary>
    static int DayOf(int count, int days) => count % days is > 0 and var day ? day : days;
}
