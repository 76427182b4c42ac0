/*
 * Lets a player choose a reason, write a message and report another player to the server.
 * UpdateContent stores whom the report is about, RegistEvent fills the drop-down and wires the
 * buttons, and Send does the request. The dialog is hidden while a request or the web page is
 * open, and it is destroyed only after a report has been accepted or when it is cancelled.
 */
using System.Collections;
using static GetCharacterProfileRespons;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The dialog that reports a player to the game's moderators.</summary>
public sealed class ProfileReportDialogController : DialogBase
{
    public enum ReportType
    {
        InappropriateRemarks,
        Cheating,
        DefectReport,
    }

    /// <summary>
    /// The drop-down is filled in this order and Send passes its value to the server, so reordering
    /// these texts changes which reason a number stands for.
    /// </summary>
    static readonly TableData[] Reasons = [ProfileReportTypeUI1, ProfileReportTypeUI2, ProfileReportTypeUI3];

    [Bound] Text _playerNameText = null!;
    [Bound] DropDown _reportType = null!;
    [Bound] InputField _messageInputField = null!;
    [Bound] Button _okButton = null!, _cancelButton = null!, _webReportButton = null!;

    public CharacterProfileInfo characterProfileInfo { get; private set; }

    public static ProfileReportDialogController Create() =>
        UIUtil.CreatePanelUI<ProfileReportDialogController>("GELM/Profile/ProfileReportDialog", CanvasManager.Layer.Dialog);

    /// <summary>
    /// Has to run before a report is sent, because Send takes the character's number from the
    /// stored info.
    /// </summary>
    public void UpdateContent(CharacterProfileInfo info)
    {
        characterProfileInfo = info;
        // Escaping makes markup in a name appear as plain text. A null name leaves the label
        // empty.
        _playerNameText.Value = Markup.Escape(info.character_name ?? "");
    }

    public override void SelectFirstObject() => _reportType.Select();

    protected override void RegistEvent()
    {
        _reportType.AddOptions(Reasons.Select(reason => GetStringTable(reason)));
        // Hidden when no contact address is set, which is why WriteOnThePage can use the address
        // without checking for null.
        _webReportButton.Object.Active = MorvikSetting.Instance.ContactusUrlPlatform is { Length: > 0 };
        Wire(_okButton, () => StartTask(Send()));
        Wire(_cancelButton, Close);
        Wire(_webReportButton, () => StartTask(WriteOnThePage()));
    }

    // Sends the report. If that fails, the dialog comes back with the text.
    IEnumerator Send()
    {
        // Starts as a failure, so a request that ends without an answer is treated like a rejected
        // one.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        // Hidden rather than destroyed, because the request below still reads the message and the
        // reason from the dialog.
        UIUtil.Visible(this, false);
        yield return CommonUtilBase.WhileConnecting(CommonApi.BlackReportStart(answer => result = answer,
            characterProfileInfo.character_no, _messageInputField.Text, "", _reportType.Value));
        var isSent = result == ServerApiResult.GAMEAPIRESULT_OK;
        yield return OkDialog.Tell(isSent ? BlackListReportUI7 : BlackListReportUI9, isSent ? BlackListReportUI6 : BlackListReportUI8);
        if (isSent)
            Object.Destroy();
        else
            UIUtil.Visible(this, true);
    }

    IEnumerator WriteOnThePage()
    {
        UIUtil.Visible(this, false);
        yield return CommonUtil.CreateAndOpenWebView(MorvikSetting.Instance.ContactusUrlPlatform!);
        UIUtil.Visible(this, true);
    }
}
