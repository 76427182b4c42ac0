using System.Collections;
using GuildRoom;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Lets the player move a piece of furniture over the floor, while the camera follows it. The panel has its own on-screen stick, which also
/// works with a mouse.
/// </summary>
public sealed class RoomEditFurnitureMovementUI : UIPanel
{
    [Bound] SceneObject _controllerRoot = null!;
    [Bound] TouchStick _touchStick = null!;
    [Bound] Button _placeButton = null!, _cancelButton = null!, _rotateButton = null!;
    [Bound] Text _placeButtonLabel = null!, _cancelButtonLabel = null!, _rotateButtonLabel = null!;

    Action<bool> resultAction = null!;
    IRoomEditData param = null!;
    Furniture furniture = null!;
    bool isMoving, wasHeld, wasHidden;
    YesNoDialog? question;

    /// <summary>Opens the panel. The callback receives true if the piece was set down in a new position.</summary>
    public static RoomEditFurnitureMovementUI Create(Action<bool> resultAction, IRoomEditData param, Furniture furniture)
    {
        var panel = UIUtil.CreatePanelUI<RoomEditFurnitureMovementUI>("GELM/RoomEdit/RoomEditFurnitureMovementUI", CanvasManager.Layer.MainUI);
        panel.resultAction = resultAction;
        panel.param = param;
        panel.furniture = furniture;
        panel.StartTask(panel.Begin());
        return panel;
    }

    public override bool OnBackKey()
    {
        OnClickCancel();
        return true;
    }

    public override void SelectFirstObject() => _placeButton.Select();
    public override void SelectCancelObject() => _cancelButton.Select();

    protected override void OnCreate()
    {
        _controllerRoot.Transform.LocalScale = new(MainUIConfig.padScaleTable[(int)SceneManager.inst.mainUIConfig.padScaleType]);
        _placeButtonLabel.Value = GetStringTable(EnterUI1);
        _cancelButtonLabel.Value = GetStringTable(CancelUI1);
        _rotateButtonLabel.Value = GetStringTable(GuildRoomUI272);
        _placeButton.Interactable = false;
        _rotateButton.Interactable = false;
        _touchStick.stickInputEvent += ControlPad.ReadStick;
        _placeButton.OnClick.Add(OnClickPlace);
        _cancelButton.OnClick.Add(OnClickCancel);
        _rotateButton.OnClick.Add(() => param.moveManager.Rotate90());
        UIManager.AddDeleteUIObject(Object, true);
    }

    protected override void OnUpdate()
    {
        // Closes the panel when the player enters another map, because its layer of the interface remains open.
        if (NetManager.inst.isLoginWorking)
            Object.Destroy();
        // Ignores the stick of a gamepad while the question is open, because the stick then chooses the answer.
        if (!isMoving || question.Exists())
            return;
        param.moveManager.Update();
        var couldPlace = _placeButton.Interactable;
        _placeButton.Interactable = param.moveManager.CanPlacement();
        // Returns the gamepad's focus to this button. The focus moved to another one while the piece could not be set down. It stays on
        // "Turn", because players may want to rotate the piece again.
        if (!couldPlace && _placeButton.Interactable && EventSystem.Current?.Selected != _rotateButton.Object)
            CanvasManager.instance.LeadTo(_placeButton);
    }

    // Furniture that was not set down returns to its old position, no matter how the panel closes.
    protected override void OnDestroy()
    {
        if (!isMoving)
            return;
        param.moveManager.PlacementCancel();
        Release(isMenuOpen: false);
    }

    IEnumerator Begin()
    {
        var model = param.editManager.GetFloorFurnitureObject(furniture.uid);
        if (model is null && furniture.furniture_element is { } row)
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, loaded) => model = this.Exists() ? (loaded as SceneObject)?.Clone() : null,
                row.resource_path, AssetBundleManager.LoadPriority.Normal, AssetBundleManager.CacheLifeTime.Scene);
        if (model is null)
        {
            Log.Warning("room", $"Furniture {furniture.id} has no model, so it cannot be set down.");
            End(isPlaced: false);
            yield break;
        }
        param.moveManager.MovementSrart(furniture, model);
        wasHeld = SceneManager.invalidGamePlay;
        wasHidden = PlayerController.inst.is_camera_man;
        isMoving = true;
        SceneManager.invalidGamePlay = true;
        PlayerController.inst.is_camera_man = true;
        UIManager.touchScreenActive = true;
        _rotateButton.Interactable = true;
        PlayerController.inst.playerCamera.SetTarget(model);
    }

    void OnClickPlace()
    {
        if (!isMoving || !param.moveManager.CanPlacement())
            return;
        param.moveManager.PlacementFurniture();
        SoundManager.AddWorkSound("Sound/311_SET_DOWN");
        Release(isMenuOpen: true);
        End(isPlaced: true);
    }

    void OnClickCancel() => question = YesNoDialog.Create(yes =>
    {
        if (!yes || !this.Exists())
            return;
        if (isMoving)
        {
            param.moveManager.PlacementCancel();
            Release(isMenuOpen: true);
        }
        End(isPlaced: false);
    }, GetStringTable(GuildRoomUI194), GetStringTable(GuildRoomUI195), GetStringTable(GuildRoomUI194), GetStringTable(CancelUI1), DialogBase.BackgroundType.Tint);

    // The camera returns to the player's character, which stays hidden and cannot move while the menu below is open.
    void Release(bool isMenuOpen)
    {
        isMoving = false;
        UIManager.touchScreenActive = UIManager.MainUIVisible;
        // If the player is already on the way to another map, that map decides whether the character can move.
        if (!NetManager.inst.isLoginWorking)
            SceneManager.invalidGamePlay = wasHeld && isMenuOpen;
        if (!PlayerController.inst.Exists())
            return;
        PlayerController.inst.is_camera_man = wasHidden && isMenuOpen;
        PlayerController.inst.playerCamera.SetTarget(null);
    }

    void End(bool isPlaced)
    {
        resultAction(isPlaced);
        Object.Destroy();
    }
}
