using System.Collections;
using static DialogBase;
using static StringTable.TableData;

/// <summary>Offers a first home to players without one, and a visit to a furnished sample home.</summary>
public sealed class MyRoomOpenControl : TaskControl
{
    /// <summary>Owner ID of the sample home, which belongs to no character.</summary>
    const int SampleOwner = 0;

    public MyRoomOpenWindow? window { get; set; }

    /// <summary>Level from which on a player can have a home.</summary>
    public int unlockLevel { get; set; }

    /// <summary>Kind of home with which players begin.</summary>
    public MyRoomTypeElement? unlockRoomType { get; set; }

    /// <summary>Map ID of the sample home; 0 if there is none.</summary>
    public int sampleRoomId { get; set; }

    public long unlockCost => unlockRoomType?.cost_money ?? 0;
    public bool openRoomEnabled => Status.money >= unlockCost && Status.level >= unlockLevel;

    static PlayerStatus Status => PlayerController.inst.playerStatus;

    public static MyRoomOpenControl Create()
    {
        var control = new SceneObject(nameof(MyRoomOpenControl)).Add<MyRoomOpenControl>();
        control.Exec();
        return control;
    }

    void Exec()
    {
        var constants = GlobalResources.instance.constData;
        unlockLevel = constants.myRoomCreateLevel;
        unlockRoomType = GlobalResources.instance.myRoomTypeData.Find(constants.myRoomDefaultType);
        sampleRoomId = constants.myRoomSampleRoomId;
        if (unlockRoomType is null)
            Object.Destroy();
        else
            CreateWindow();
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Object.Destroy();
    }

    void CreateWindow()
    {
        window = UIUtil.CreatePanelUI<MyRoomOpenWindow>(MyRoomOpenWindow.Path, CanvasManager.Layer.SceneUI);
        window.typeName = unlockRoomType!.type_name;
        window.SetGold(unlockCost, Status.money);
        window.SetLv(unlockLevel, Status.level);
        window.SetModelRoomEnable(sampleRoomId > 0);
        window.SetOpenRoomEnable(openRoomEnabled);
        window.onClickClose.Add(() =>
        {
            if (!isBusy)
                Object.Destroy();
        });
        window.onClickOpenRoom.Add(() =>
        {
            if (openRoomEnabled)
                StartTask(OpenTask);
        });
        window.onClickModelRoom.Add(() => StartTask(ModelRoomTask));
    }

    IEnumerator OpenTask()
    {
        window!.Object.Active = false;
        var isMeant = false;
        yield return AskToBuy(yes => isMeant = yes, unlockRoomType!);
        if (!isMeant)
        {
            window.Object.Active = true;
            yield break;
        }
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.OpenMyRoom(answer => result = answer, unlockRoomType!.myroom_type_id));
        var isOpen = result == ServerApiResult.GAMEAPIRESULT_OK;
        yield return OkDialog.Create(null, StringTable.GetStringTable(isOpen ? MyRoomEnterUI7 : MyRoomEnterUI9),
            StringTable.GetStringTable(isOpen ? MyRoomEnterUI8 : MyRoomEnterUI10), BackgroundType.TintButton);
        Object.Destroy();
    }

    /// <summary>
    /// Asks for confirmation before a home is bought. Homes are expensive and cannot be returned, so a key that is pressed once too often
    /// must not confirm the purchase.
    /// </summary>
    public static YesNoDialog AskToBuy(Action<bool> answer, MyRoomTypeElement home) =>
        YesNoDialog.Create(answer, StringTable.GetStringTable(MyRoomUI14), $"{home.type_name}\n{StringTable.GetStringTable(MyRoomUI12)}: "
            + $"{StringTable.GetStringTable(MyRoomUI11, home.cost_money)}\n\n{StringTable.GetStringTable(MyRoomUI59)}", BackgroundType.Tint).ForGood();

    IEnumerator ModelRoomTask()
    {
        window!.Object.Active = false;
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(MyRoomUI126), StringTable.GetStringTable(MyRoomUI127), BackgroundType.Tint);
        if (!isMeant)
        {
            window.Object.Active = true;
            yield break;
        }
        yield return MyRoomEnterControl.RoomEnterTask(_ => { }, SampleOwner);
        Object.Destroy();
    }
}
