using System.Collections;
using System.Runtime.CompilerServices;
using GELM;
using MyRoomEdit;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>The keeper of the own room: makes, stores, sells and buys furniture, and leads to whatever else concerns the room.</summary>
public sealed class MyRoomController : FrameWindowController
{
    // In their order; each is offered as soon as its window exists.
    static readonly TableData[] furniture = [MyRoomUI114, MyRoomUI6, MyRoomUI7, MyRoomUI9], room = [MyRoomUI3, MyRoomUI54];
    static readonly Dictionary<TableData, Action<FrameWindowNavigation>> windows = [];

    MyRoomContentView contentView = null!;

    public override string frameTitle => GetStringTable(MyRoomUI1);

    static int self => PlayerController.inst.playerNo;

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.MyRoom, _ => Create().Object, NpcServices.Ending.Release);

    /// <summary>Adds one of the keeper's entries, by its name.</summary>
    public static void AddWindow(TableData entry, Action<FrameWindowNavigation> open) => windows.Add(entry, open);

    public static MyRoomController Create() => Create<MyRoomController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        ShowPage("GELM/MyRoom/MyRoomContentView", UiWindowNameEnum.MyRoom);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomContentView)info.contentView!;
        contentView.IsShown = false;
        contentView.receivingButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking && chosen is { } craft)
                StartTask(Fetch(craft));
        });
        CreateMenu();
        StartTask(Refresh());
    }

    public override void OnBackController() => StartTask(Refresh());

    void CreateMenu()
    {
        contentView.AddHeader(GetStringTable(MyRoomUI131));
        AddEntries(furniture);
        contentView.AddHeader(GetStringTable(MyRoomUI132));
        if (MenuIconExec.HasAction(MenuIconDatas.IconKind.MyRoomEdit))
            AddEntry(MyRoomUI2, () => StartTask(Furnish()));
        AddEntries(room);
    }

    void AddEntries(TableData[] entries)
    {
        foreach (var entry in entries.Where(windows.ContainsKey))
            AddEntry(entry, () => windows[entry](frameWindowNavigation));
    }

    void AddEntry(TableData name, Action open) => contentView.AddButton(GetStringTable(name), () =>
    {
        if (!taskBlockGroup.isBlocking)
            open();
    });

    IEnumerator Furnish()
    {
        using var block = taskBlockGroup.Block();
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI3),
            $"{GetStringTable(GuildRoomUI87)}\n{GetStringTable(GuildRoomUI88)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(MyRoomEditManager.GetInstance().SetRoomInfo(answer => result = answer, self, is_layout_room: true));
        if (result == GAMEAPIRESULT_OK)
            CommonApi.MapChangeCharactorEditRoom();
    }

    // What is being made in the room.

    /// <summary>A busy place of the workshop.</summary>
    sealed record CreatingInfo(int frameIndex, MyRoomRecipeElement recipe, DateTimeOffset finishTime)
    {
        public TextSubtitleToggleBar? Row { get; set; }
    }

    readonly List<CreatingInfo> crafts = [];
    Dictionary<int, int> itemStackDic = [];
    CreatingInfo? chosen;
    TaskHandle? countdown;

    IEnumerator Refresh()
    {
        var info = new MyRoomBaseInfo();
        var slots = new MyRoomGetCreateInfoResponsePacket();
        yield return CommonUtilBase.WhileConnecting(Ask());
        ShowHousing(info);
        ShowCrafts(slots);
        contentView.IsShown = true;

        IEnumerator Ask()
        {
            yield return CommonApi.GetMyRoomBaseInfo((_, found) => info = found, self);
            yield return CommonApi.GetMyRoomCreateInfo(reply => slots = reply);
            yield return CommonApi.GetItemStacksStart(found => itemStackDic = found);
        }
    }

    void ShowHousing(MyRoomBaseInfo info)
    {
        var levels = GlobalResources.instance.myRoomLevelUpTableData;
        var text = GetStringTable(MyRoomUI102, info.housing_level);
        if (levels.Find(info.housing_level) is { } level && levels.Find(info.housing_level + 1) is { } next && next.exp > level.exp)
        {
            var gained = info.housing_exp - level.exp;
            var span = next.exp - level.exp;
            text = $"{text} · {gained * 100 / span}% ({gained}/{span})";
        }
        contentView.housingLevelText.Value = text;
        var type = GlobalResources.instance.myRoomTypeData.Find(info.myroom_type);
        contentView.myRoomTypeText.Value = type is not null ? GetStringTable(MyRoomUI130) + type.type_name : "";
        contentView.roomSize = type?.room_size_element;
    }

    void ShowCrafts(MyRoomGetCreateInfoResponsePacket slots)
    {
        contentView.creatingCountText.Value = GetStringTable(MyRoomUI20, slots.ActiveSlotArray!.Length, slots.ActiveSlotArray.Length + slots.EmptySlotIndexArray!.Length);
        contentView.creatingScrollView.Content!.Object.ClearCopies();
        crafts.Clear();
        foreach (var slot in slots.ActiveSlotArray)
        {
            if (GlobalResources.instance.myRoomRecipeData.Find(slot.recipe_id) is { } recipe)
                AddCraft(new(slot.slot_index, recipe, Clock.LocalTime.AddSeconds(slot.left_time)));
        }
        chosen = crafts.Find(craft => craft.frameIndex == chosen?.frameIndex) ?? crafts.FirstOrDefault();
        contentView.detailRootObj.Active = chosen is not null;
        contentView.emptyText.Object.Active = chosen is null;
        contentView.showsRoom = chosen is null;
        chosen?.Row!.toggle.IsOn = true;
        RestartTask(ref countdown, Count());
    }

    void AddCraft(CreatingInfo craft)
    {
        craft.Row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, contentView.creatingScrollView.Content!.Object);
        craft.Row.titleText.Value = craft.recipe.create_item_name;
        craft.Row.toggle.Group = contentView.creatingToggleGroup;
        craft.Row.toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                Choose(craft);
        });
        crafts.Add(craft);
    }

    void Choose(CreatingInfo craft)
    {
        chosen = craft;
        contentView.ShowFurniture(craft.recipe.create_item);
        ShowButton();
    }

    void ShowButton() => contentView.receivingButtonText.Value = GetStringTable(chosen is null || IsReady(chosen) ? MyRoomUI133 : GuildRoomUI140);

    static bool IsReady(CreatingInfo craft) => craft.finishTime <= Clock.LocalTime;

    IEnumerator Count()
    {
        while (crafts.Count > 0)
        {
            foreach (var craft in crafts)
            {
                // The minute that has begun counts.
                var left = craft.finishTime - Clock.LocalTime + TimeSpan.FromMinutes(1);
                craft.Row!.subTitleText.Value = IsReady(craft) ? $"<color=red>{GetStringTable(MyRoomUI36)}</color>"
                    : GetStringTable(MyRoomUI22, (int)left.TotalHours, left.Minutes);
            }
            ShowButton();
            yield return new RealSeconds(1);
        }
    }

    IEnumerator Fetch(CreatingInfo craft)
    {
        using (taskBlockGroup.Block())
        {
            if (!IsReady(craft))
                yield return Shorten(craft);
            else
            {
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonUtilBase.WhileConnecting(CommonApi.AcceptMyRoomRecipe(answer => result = answer, craft.frameIndex));
                yield return result switch
                {
                    GAMEAPIRESULT_OK => OkDialog.Tell(MyRoomUI37, MyRoomUI38, craft.recipe.create_item_name),
                    GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => OkDialog.Tell(MyRoomUI39, MyRoomUI40),
                    _ => OkDialog.Tell(MyRoomUI39, MyRoomUI41),
                };
            }
        }
        yield return Refresh();
    }

    // Things that make a craft ready sooner.

    static ItemElement? shorteningItemElement => GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.myRoomShorteningItem);

    /// <summary>How many pieces make it ready at once; more would be wasted.</summary>
    public static int GetAvailableShorteningItemNum(TimeSpan left, ItemElement? item) =>
        item is { generalValue1: > 0 and var minutes } && left > TimeSpan.Zero ? (int)Math.Ceiling(left.TotalMinutes / minutes) : 0;

    IEnumerator Shorten(CreatingInfo craft)
    {
        var item = shorteningItemElement;
        return MyRoomTimeShorteningDialog.Use(Use, item, craft.finishTime.UtcDateTime, itemStackDic.GetValueOrDefault(item?.itemNo ?? 0));

        IEnumerator Use(int count, Action<ServerApiResult> dest)
        {
            yield return NetManager.inst.ExchangePacket<MyRoomFurnitureBuildShorteningResponsePacket>(reply => dest(reply.result),
                new MyRoomFurnitureBuildShorteningRequestPacket(craft.frameIndex, item!.itemNo, count));
        }
    }
}
