using System.Collections;
using static MailMenuWindow;
using static ServerApiResult;

namespace GELM;

/// <summary>
/// A letter that has been sent but not confirmed yet. Until then it is stored among the letters that could not be sent, so that it cannot
/// get lost.
/// </summary>
public sealed class LetterOnItsWay
{
    /// <summary>Number of sent letters to search. A letter to several friends counts once for each of them.</summary>
    const int Latest = 20;

    /// <summary>Tolerance when comparing dates, because the server's time is not known exactly.</summary>
    static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(5);

    readonly DateTime _sentAt = Now;
    readonly int _writer = PlayerController.inst.playerNo;
    readonly MailGroup _group;
    readonly string _title, _message;

    public LetterOnItsWay(string title, string message, MailGroup group, bool isAttachmentMail)
    {
        _group = group == MailGroup.None ? MailGroup.SelfSend : group;
        (_title, _message) = (title, message);
        SetConserveMail(ConserveType.Failed, title, message, _group, isAttachmentMail);
    }

    /// <summary>Result from the server; null until it is known.</summary>
    public ServerApiResult? Result { get; private set; }

    public string TitleToSend => _title.Length > 0 ? _title : StringTable.GetStringTable(StringTable.TableData.MailMakeUI20);

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;
    static bool IsLineThere => NetManager.inst is { isLogin: true, isLoginWorking: false };

    public void Take(ServerApiResult result)
    {
        if (Result is not null)
            return;
        Result = result;
        if (result == GAMEAPIRESULT_OK
            && GetConserveMail(ConserveType.Failed, _group).LastOrDefault(kept => (kept.title, kept.messsage) == (_title, _message)) is { mail_no: > 0 } unsent)
            DeleteConserveMail(ConserveType.Failed, (int)unsent.mail_no);
    }

    /// <summary>
    /// Finds out whether the letter was sent if the connection was lost before the answer. Once it is back, the sent letters are searched.
    /// </summary>
    public IEnumerator LookForIt()
    {
        MailInfo[]? sent = null;
        while (Result is null && sent is null)
        {
            yield return new Until(() => IsLineThere || Result is not null);
            if (Result is not null || PlayerController.inst.playerNo != _writer)
                yield break;
            yield return CommonApi.MailLoadListStartInternal(page => sent = page ?? [], _group, 0, Latest);
            if (IsLineThere)
                sent ??= [];
        }
        Take(Array.Exists(sent ?? [], IsThis) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL);
    }

    bool IsThis(MailInfo sent) => (sent.title, sent.messsage) == (TitleToSend, _message)
        && CommonUtilBase.GetTimeOnLocale(sent.create_time) > _sentAt - Tolerance;
}
