/*
 * Runs the window for deleted characters, from fetching the list to restoring one of them.
 * StartWindow requests the list and either explains a refusal and closes, or selects the single
 * category, whose page OnStartContent wires up and fills from the stored response. Without an item
 * the window is only for looking: the button is hidden and the check for a possible restoration is
 * skipped. The button starts StartRestorationProcess, which sends the chosen character together
 * with the item and closes the window whether or not that succeeds.
 */
using System.Collections;
using static StringTable.TableData;
using static StringTable;

/// <summary>Lists the characters that were deleted from this account. With a special item, one of them can be restored.</summary>
public sealed class RestoreCharacterController : FrameWindowController
{
    long SelectItemUniqueId;
    /// <summary>
    /// Stays null if no reply arrives, which StartWindow treats as a refusal.
    /// </summary>
    DeleteChrListResponse? deletedChararesponse;
    /// <summary>
    /// Set by the page's onClickBar. A number below 1 counts as no choice.
    /// </summary>
    DeleteChrListResponse.DeleteCharacterInfo select;

    /// <summary>Called with true if a character was restored, which uses up the item.</summary>
    public Action<bool>? OnClose { get; set; }

    public override string frameTitle => GetStringTable(IsForLooking ? RestorationCharaUI12 : RestorationCharaUI3);

    bool IsForLooking => SelectItemUniqueId < 1;

    /// <param name="itemId">Unique ID of the item in the bag; 0 only shows the characters.</param>
    public static RestoreCharacterController Create(Action<bool>? resultAction, long itemId, FrameWindowNavigation? navi)
    {
        var window = Create<RestoreCharacterController>(navi);
        window.OnClose = resultAction;
        window.SelectItemUniqueId = itemId;
        return window;
    }

    /// <summary>Reason why no character can be restored; null if one can.</summary>
    public static string? CanUseItem(DeleteChrListResponse response) =>
        response.characterMax <= response.characterEnableNum ? GetStringTable(RestorationCharaUI1)
        : response.characterNum == 0 ? GetStringTable(RestorationCharaUI2)
        : null;

    /// <summary>
    /// The callback runs before the window goes back.
    /// </summary>
    public void Close(bool success)
    {
        OnClose?.Invoke(success);
        OnClickBackButton();
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(1, "", RestoreCharacterContentView.resourcePath);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<DeleteChrListResponse>(reply => deletedChararesponse = reply, new DeleteChrListRequest()));
        // A missing response is refused even when only looking. With an item, CanUseItem decides:
        // with 4 of 4 places taken it refuses for lack of room, before it looks at whether anyone
        // was deleted.
        var refusal = deletedChararesponse is not { } deleted ? StringTable.SystemUI1 : IsForLooking ? null : CanUseItem(deleted);
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, GetStringTable(RestorationCharaUI9), refusal);
            Close(false);
            yield break;
        }
        SelectCategoryByIndex(0);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (RestoreCharacterContentView)info.contentView!;
        // Attached before SetList below, which raises the first character at once; otherwise
        // nothing would be selected or previewed at the start.
        page.onClickBar.Add(character =>
        {
            select = character;
            page.SetSelect(character);
            page.SetPreview(character);
        });
        page.okButton.Object.Active = !IsForLooking;
        page.okButton.OnClick.Add(() => StartTask(StartRestorationProcess()));
        // The response exists here, because StartWindow selects the category only after checking
        // it.
        page.SetList(deletedChararesponse!.characterInfo!);
    }

    IEnumerator StartRestorationProcess()
    {
        // Ignores a click while an earlier restoration is still running. The block below lasts
        // until the result dialog is closed.
        if (select.number < 1 || taskBlockGroup.isBlocking)
            yield break;
        // Stays a failure if no reply arrives.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block())
        {
            yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<DeleteChrResurrectionResponse>(
                reply => result = reply.result, new DeleteChrResurrectionRequest(select.number, SelectItemUniqueId)));
            yield return result == ServerApiResult.GAMEAPIRESULT_OK
                ? OkDialog.Tell(RestorationCharaUI7, RestorationCharaUI11)
                : OkDialog.Tell(RestorationCharaUI9, RestorationCharaUI10);
        }
        Close(result == ServerApiResult.GAMEAPIRESULT_OK);
    }
}
