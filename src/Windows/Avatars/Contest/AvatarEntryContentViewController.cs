/*
 * Shows the character's own appearance and enters it in the contest together with a picture. Open
 * asks for the current entry, lists and previews the appearance and only then enables the button.
 * A press runs OnClickEntryButton, which asks for confirmation if an entry exists and then runs
 * Enter. Enter registers the entry, lets SendPicture upload the picture, refreshes the stored
 * entry state and returns one result, from which the message is chosen.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lets players enter the contest with their character's current appearance, and takes the picture for the ranking.</summary>
public sealed class AvatarEntryContentViewController : FrameContentViewControllerAbstract
{
    const int PictureSide = 128;

    AvatarEntryContentView? _contentView;
    /// <summary>
    /// Last known state of the player's entry, which decides whether a press asks for confirmation.
    /// While it is null, no question is asked.
    /// </summary>
    AvatarNiceGetEntryStatusResponse? avatarNiceGetEntryStatusResponse;

    public AvatarEntryContentView contentView => _contentView ??= Object.Get<AvatarEntryContentView>()!;

    public static AvatarEntryContentViewController Create() =>
        UIUtil.CreateUI<AvatarEntryContentView>("GELM/AvatarContest/AvatarEntryContentView").Object.GetOrAdd<AvatarEntryContentViewController>();

    protected override void OnCreate()
    {
        contentView.entryButton.OnClick.Add(() => StartTask(OnClickEntryButton()));
        // Off until the preview has been started, because the picture is taken from that viewer.
        contentView.entryButton.Interactable = false;
        contentView.entryButtonLabel.Value = GetStringTable(AvatarRankingUI3);
        contentView.avatarListTitleLabel.Value = GetStringTable(AvatarRankingUI4);
    }

    protected override void OnStart() => StartTask(Open());

    IEnumerator Open()
    {
        yield return CommonUtilBase.WhileConnecting(UpdateEntryState());
        // Shows the character's own appearance even while it wears a borrowed one, because the server does not accept borrowed ones.
        var look = PlayerController.inst.ownAvatarDisplay;
        AvatarEntryContentCellController.Create(look, contentView.scrollRect.Content!.Object);
        contentView.avatarViewer.enablePreview = true;
        yield return contentView.avatarViewer.PreviewStart(look);
        contentView.entryButton.Interactable = true;
    }

    IEnumerator UpdateEntryState()
    {
        yield return CommonApi.AvatarNiceGetEntryStatusStart(reply => avatarNiceGetEntryStatusResponse = reply, 0, 0, 0);
    }

    IEnumerator OnClickEntryButton()
    {
        // Disables the button, so that a second press does not send a second picture.
        contentView.entryButton.Interactable = false;
        try
        {
            if (avatarNiceGetEntryStatusResponse is { data.isEntry: true })
            {
                // A dialog that ends without an answer counts as a no.
                var isSure = false;
                yield return YesNoDialog.Create(answer => isSure = answer, "", GetStringTable(AvatarRankingUI6));
                if (!isSure)
                    yield break;
            }
            // Remains a failure if Enter ends without calling back, as it does when the server
            // sends no reply.
            var result = GAMEAPIRESULT_FAIL;
            // The block covers the requests and the upload, and is released before the message
            // opens.
            using (taskBlockGroup.Block())
                yield return CommonUtilBase.WhileConnecting(Enter(answer => result = answer));
            // Results for which MessageFor returns null end without a dialog.
            if ((result == GAMEAPIRESULT_OK ? AvatarRankingAPI_1 : AvatarCardContentController.MessageFor(result)) is { } message)
                yield return OkDialog.Tell(Common_Confirm_Title, message);
        }
        finally
        {
            // Reached after a refusal, a message or an exception alike. The page may have been
            // closed during the wait, so it is checked first.
            if (contentView.Exists())
                contentView.entryButton.Interactable = true;
        }
    }

    IEnumerator Enter(Action<ServerApiResult> dst)
    {
        AvatarNiceRankingEntryResponse? entry = null;
        yield return CommonApi.AvatarNiceRankingEntryStart(reply => entry = reply);
        if (entry is null)
            yield break;
        var result = entry.result;
        // The entry counts as done only with its picture: if the upload fails, an accepted entry
        // is still reported as a failure.
        if (result == GAMEAPIRESULT_OK)
            yield return SendPicture(entry, isSent => result = isSent ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL);
        // Refreshed after failures too, because the entry may be registered although its picture
        // was not sent. The next press then asks for confirmation.
        yield return UpdateEntryState();
        dst(result);
    }

    IEnumerator SendPicture(AvatarNiceRankingEntryResponse entry, Action<bool> dst)
    {
        contentView.avatarViewer.ResetPreviewSpace();
        var picture = contentView.avatarViewer.GetPreviewImage(PictureSide, PictureSide);
        // Starts as an error, so an upload that never answers counts as failed; a null or empty
        // answer means success.
        var error = (string?)"Err";
        yield return CommonUtil.ShopImageUpload(answer => error = answer, PlayerController.inst.playerNo, Picture.Write(picture),
            AvatarNiceEntryData.PictureName(entry.rankingId, entry.entryNo));
        // The image belongs to this method and is freed once the upload has ended, whatever its
        // outcome.
        picture.Destroy();
        // Drops cached previews, so that an older picture is not shown in place of the new one.
        ProfileIcon.ClearAvatarPreviewCache();
        dst(string.IsNullOrEmpty(error));
    }
}
