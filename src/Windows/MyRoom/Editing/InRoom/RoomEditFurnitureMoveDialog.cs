/*
 * Asks the player what to do with one piece of furniture and hands the choice, as a Result, to the
 * inherited Answer. Create sets the callback and title, decides which optional buttons are visible
 * and starts the preview of the piece. RegistEvent then ties each button to its own value, with
 * the background and the back action both counting as Close.
 */
using GELM.Preview;
using GuildRoomEdit;
using static StringTable;
using static StringTable.TableData;

/// <summary>Dialog that asks what to do with a piece of furniture that was tapped in the room.</summary>
public sealed class RoomEditFurnitureMoveDialog : TextDialogBase<RoomEditFurnitureMoveDialog.Result>
{
    public enum Result { Close, Move, Remove, Accessory }

    [Bound] Text _moveButtonLabel = null!, _removeButtonLabel = null!, _accessoryButtonLabel = null!;
    [Bound] Button _closeButton = null!, _moveButton = null!, _removeButton = null!, _accessoryButton = null!;
    [Bound] RoomViewer _preview = null!;

    public static RoomEditFurnitureMoveDialog Create(Action<Result> resultAction, string title, FurnitureObject furniture, bool enableMove, bool enableAcc)
    {
        var dialog = UIUtil.CreatePanelUI<RoomEditFurnitureMoveDialog>("GELM/RoomEdit/RoomEditFurnitureMoveDialog", CanvasManager.Layer.Dialog);
        dialog.resultAction = resultAction;
        dialog.titleText.Value = title;
        dialog._moveButton.Object.Active = enableMove;
        dialog._accessoryButton.Object.Active = enableAcc;
        dialog.SetBackgroundType(BackgroundType.InvisibleButton);
        dialog._preview.PreviewStart(furniture);
        dialog._preview.enablePreview = true;
        return dialog;
    }

    /// <summary>
    /// Create may have hidden the move button, and a hidden button is no use as the first focus.
    /// The remove button stays visible whatever Create was given, so it is the fallback: with
    /// enableMove false, the focus starts on it.
    /// </summary>
    public override void SelectFirstObject() => (_moveButton.Object.Active ? _moveButton : _removeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        _moveButtonLabel.Value = GetStringTable(GuildRoomUI116);
        _removeButtonLabel.Value = GetStringTable(GuildRoomUI117);
        _accessoryButtonLabel.Value = GetStringTable(GuildRoomUI235);
        base.OnCreate();
    }

    /// <summary>
    /// Adds one to a shared counter that OnDisable takes back. The two must stay paired, or the
    /// count is off by one after the dialog has closed.
    /// </summary>
    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable()
    {
        base.OnDisable();
        NoticeEdge.windowCount--;
    }

    protected override void RegistEvent()
    {
        Wire(_closeButton, OnBack);
        Wire(backgroundButton, OnBack);
        Wire(_moveButton, () => Answer(Result.Move));
        Wire(_removeButton, () => Answer(Result.Remove));
        Wire(_accessoryButton, () => Answer(Result.Accessory));
    }

    protected override void OnBack() => Answer(Result.Close);
}
