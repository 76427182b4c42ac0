using System.Collections;
using static MailMenuWindow;
using static ServerApiResult;

namespace GELM;

/// <summary>
/// A letter between its writer and the server. It stands among those that could not be sent until it is known to have come, so that nothing loses
/// it meanwhile.
/// </summary>
public sealed class LetterOnItsWay
{
    /// <summary>One to several friends stands there once for each of them.</summary>
    const int Latest = 20;

    /// <summary>The server's time is only known roughly.</summary>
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

    /// <summary>What the server says to it; none as long as nobody knows.</summary>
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

    /// <summary>The answer may be lost with the line. Once that is back, the letter is looked for among those that were sent.</summary>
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
