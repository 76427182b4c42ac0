using System.Collections;
using System.Globalization;
using static StringTable.TableData;
using static StringTable;

// Shares a text on a web page outside of the game. The operators set the address of that page.
public partial class RemarkWindow
{
    const int LongestPost = 140;
    const string AttentionKey = "ChatTwitterAttention";

    static string TweetBuffTimeKey => $"TweetBuffTimeKey{CharacterKey.Own}";

    static bool HadBuffToday => DateTime.TryParse(Preferences.GetText(TweetBuffTimeKey), CultureInfo.InvariantCulture, out var day)
        && (Clock.LocalTime.DateTime - day).Duration() < TimeSpan.FromDays(1);

    /// <summary>Returns the text to share: the player's line, shortened so that the text that the server adds still fits.</summary>
    public static string GetPost(string text, string? wording)
    {
        var ending = wording is { Length: > 0 } ? " " + wording : "";
        return CommonApi.StringLengthCheck(text, LongestPost - ending.Length) + ending;
    }

    IEnumerator TwitterTask(string page)
    {
        var isAgreed = true;
        if (Preferences.GetInt(AttentionKey) == 0)
        {
            yield return Notice(LineChatUI5, LineChatUI6);
            Preferences.Set(AttentionKey, 1);
        }
        if (isAgreed && HadBuffToday)
            yield return Notice(TwitterUI1, TwitterUI2);
        if (!isAgreed)
            yield break;
        var text = "";
        var wording = "";
        yield return Show(() => ChatInputDialog.Create(answer => text = answer.result ? answer.input : "", GetStringTable(TwitterUI1),
            $"{GetStringTable(TwitterUI3)}\n{GetStringTable(TwitterUI4)}", TakeUnsaid().text, GetStringTable(ChatWindowUI1), GetStringTable(ChatWindowUI18),
            charLimit: 0, [ChatType.TWITTER]));
        if (text.Length == 0)
            yield break;
        yield return CommonApi.TweetBuffWordingGetStart(answer => wording = answer);
        if (Device.Main.OpenAddress($"{page}?{HttpUtil.FormField("text", GetPost(text, wording))}") && !HadBuffToday)
            yield return CommonApi.TweetBuffUseStart(result =>
            {
                if (result == ServerApiResult.GAMEAPIRESULT_OK)
                    Preferences.Set(TweetBuffTimeKey, Clock.LocalTime.Date.ToString(CultureInfo.InvariantCulture));
            });

        IEnumerator Notice(TableData title, TableData message)
        {
            isAgreed = false;
            return Show(() => OkDialog.Create(isOk => isAgreed = isOk, GetStringTable(title), GetStringTable(message), DialogBase.BackgroundType.Tint));
        }
    }
}
