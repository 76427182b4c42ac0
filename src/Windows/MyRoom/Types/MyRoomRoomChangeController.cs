using System.Collections;
using System.Runtime.CompilerServices;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets players buy further homes, and move between those that they have.</summary>
public sealed class MyRoomRoomChangeController : FrameWindowController
{
    readonly record struct RoomInfo(MyRoomTypeElement element, bool isSelected, bool isPossession, bool isNotEnoughHousingLevel, bool isMoneyShortage);

    MyRoomRoomChangeContentView contentView = null!;
    List<RoomInfo> roomInfoList = [];

    public override string frameTitle => GetStringTable(MyRoomUI54);

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI54, navigation => Create(navigation));

    public static MyRoomRoomChangeController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomRoomChangeController>(navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(UpdateRoomInfo());
        ShowPage(MyRoomRoomChangeContentView.templatePath, UiWindowNameEnum.MyRoom);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomRoomChangeContentView)info.contentView!;
        contentView.menuText.Value = $"{GetStringTable(MyRoomUI55)}\n{GetStringTable(MyRoomUI56)}";
        ShowRooms();
    }

    IEnumerator UpdateRoomInfo()
    {
        var money = 0L;
        var level = 1;
        var current = 0;
        var owned = new List<int>();
        yield return CommonApi.GetCharaMoneyStart(reply => money = reply.inAccountMoney);
        yield return CommonApi.GetMyRoomBaseInfo((result, info) =>
        {
            if (result != GAMEAPIRESULT_OK)
                return;
            level = info.housing_level;
            current = info.myroom_type;
            owned.Add(current);
        }, PlayerController.inst.playerNo);
        yield return CommonApi.GetSelectableMyRoomTypes((result, types) => owned.AddRange(result == GAMEAPIRESULT_OK ? types : []));
        roomInfoList = [.. GlobalResources.instance.myRoomTypeData.values.Select(type =>
            new RoomInfo(type, type.myroom_type_id == current, owned.Contains(type.myroom_type_id), type.cost_level > level, type.cost_money > money))];
    }

    void ShowRooms()
    {
        contentView.scrollView.Content!.Object.ClearCopies();
        foreach (var room in roomInfoList)
            AddBar(contentView.scrollView, room.element, room.isSelected, Describe(room)).OnValueChanged.Add(_ => OnBar(room));
    }

    public static Toggle AddBar(ScrollView list, MyRoomTypeElement type, bool isSelected, string text)
    {
        var bar = UIUtil.CreateUI<MyRoomGarageToggleBar>(MyRoomGarageToggleBar.templatePath, list.Content!.Object);
        bar.Object.Get<LayoutElement>()!.PreferredHeight = 168;
        bar.ShowHome(type.myroom_type_id);
        bar.checkImage.Object.Active = false;
        bar.markText.Object.Active = isSelected;
        bar.text.IsBold = false;
        bar.text.Value = $"<b><size=28>{type.type_name}</size></b>{text}\n{type.description}";
        return bar.toggle;
    }

    static string Describe(RoomInfo room)
    {
        if (room.isPossession)
            return $" <color=red>{GetStringTable(MyRoomUI96)}</color>";
        var level = GetStringTable(MyRoomUI58, NeedText.Mark($"{room.element.cost_level}", !room.isNotEnoughHousingLevel));
        var money = NeedText.Mark(GetStringTable(MyRoomUI11, room.element.cost_money), !room.isMoneyShortage);
        return $"\n{level} {GetStringTable(MyRoomUI12)} {money}";
    }

    void OnBar(RoomInfo room)
    {
        if (!taskBlockGroup.isBlocking && !room.isSelected)
            StartTask(room.isPossession ? ChangeRoom(room.element) : BuyRoom(room));
    }

    IEnumerator ChangeRoom(MyRoomTypeElement room)
    {
        using var block = taskBlockGroup.Block();
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        var self = PlayerController.inst.playerNo;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MyRoomUI65),
            $"{room.type_name}\n\n{GetStringTable(MyRoomUI66)}\n<color=red>{GetStringTable(MyRoomUI103)}</color>", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ChangeMyRoomType(answer => result = answer, room.myroom_type_id));
        yield return OkDialog.Tell(MyRoomUI65, $"{room.type_name}\n{GetStringTable(result == GAMEAPIRESULT_OK ? MyRoomUI67 : MyRoomUI68)}");
        if (result == GAMEAPIRESULT_OK)
            yield return MyRoomEnterControl.RoomEnterTask(answer => result = answer, self);
    }

    IEnumerator BuyRoom(RoomInfo room)
    {
        using var block = taskBlockGroup.Block();
        var name = room.element.type_name;
        if (room.isNotEnoughHousingLevel || room.isMoneyShortage)
        {
            string[] hindrances = [.. room.isNotEnoughHousingLevel ? [GetStringTable(MyRoomUI97)] : Array.Empty<string>(),
                .. room.isMoneyShortage ? [GetStringTable(MyRoomUI63)] : Array.Empty<string>()];
            yield return OkDialog.Tell(MyRoomUI14, string.Join('\n', hindrances));
            yield break;
        }
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return MyRoomOpenControl.AskToBuy(yes => isMeant = yes, room.element);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.OpenMyRoom(answer => result = answer, room.element.myroom_type_id));
        yield return OkDialog.Tell(MyRoomUI14, result switch
        {
            GAMEAPIRESULT_OK => $"{GetStringTable(MyRoomUI60, name)}\n{GetStringTable(MyRoomUI61)}",
            GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL => GetStringTable(MyRoomUI97),
            GAMEAPIRESULT_TOO_LOW_MONEY => GetStringTable(MyRoomUI63),
            _ => GetStringTable(MyRoomUI62, name),
        });
        yield return CommonUtilBase.WhileConnecting(UpdateRoomInfo());
        ShowRooms();
    }
}
