/*
 * Lets the player pick an item and has the server take out its element, after a question that
 * names the stone belonging to that element. Improve handles the picked item: it asks, sends the
 * request through dataController, tells the outcome, and then either closes the window or reports
 * through result. The field isUpgraded gathers successes over the life of the window and is passed
 * to onClose at the end.
 */
using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.EquipExtractAttribute;

/// <summary>Takes elements out of equipment, and gives back the stone that had been used.</summary>
public sealed class ExtractAttributeTargetSelectWindowController : GrowthPickerController<ExtractAttributeDataController>
{
    const string Key = "Extract";

    bool isEndClose, isUpgraded;

    /// <summary>Called when the window closes, with whether any element was taken out.</summary>
    public Action<bool>? onClose { get; set; }

    public override string frameTitle => StringTable.GetStringTable(ExtractElementUI1);

    protected override StringTable.TableData commandText => ExtractElementUI2;
    protected override string? emptyText => StringTable.NothingHasElement;

    /// <param name="isEndClose">Whether the window closes after the first element.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static ExtractAttributeTargetSelectWindowController Create(bool isEndClose, FrameWindowNavigation? navi = null)
    {
        var window = Create<ExtractAttributeTargetSelectWindowController>(navi);
        window.isEndClose = isEndClose;
        // Reads onClose and isUpgraded only when the window closes, so a handler assigned after
        // Create is still called, with the final value.
        window.onCloseWindowEvent.Add(() => window.onClose?.Invoke(window.isUpgraded));
        return window;
    }

    protected override IEnumerator Improve(Action<bool> result, Bag item)
    {
        if (taskBlockGroup.CheckBlock(Key) || GlobalResources.instance.itemData.Find(item.element) is not { } stone)
            yield break;
        using (taskBlockGroup.Block(Key))
        {
            var isMeant = false;
            // Stays a failure if the connection ends without an answer, so a missing reply is told
            // as an error.
            var code = GAMEAPIRESULT_FAIL;
            yield return YesNoDialog.Create(yes => isMeant = yes, $"{stone.fullName}\n\n{StringTable.GetStringTable(ExtractElementUI3)}", BackgroundType.Tint);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(dataController.StartExtract(answer => code = answer, item));
            // Keeps an earlier success: after one extraction that worked and one that failed, the
            // value is still true.
            isUpgraded |= code == GAMEAPIRESULT_OK;
            yield return OkDialog.Create(null, "", code == GAMEAPIRESULT_OK ? StringTable.GetStringTable(ExtractElementUI4, stone.fullName)
                : StringTable.GetStringTable(NoRoomText.Of(code) ?? Common_Error_Default), BackgroundType.TintButton);
        }
        // Reached after a failed request too, but not after a declined question, which ends the
        // coroutine above.
        if (isEndClose)
            Close();
        else
            result(isUpgraded);
    }
}
