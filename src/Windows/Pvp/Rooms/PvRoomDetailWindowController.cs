using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The window of a room and its players. The player can join or leave the room, enter its arena, or watch.</summary>
public sealed partial class PvRoomDetailWindowController : FrameWindowController
{
    const float RoomInfo_Update_Interval = 5, RoomEnd_ThresholdTime = 10;

    PvRoomDetailContentView? _contentView;
    PvpRoomDetailInfo _roomDetailInfo;
    EquipListResponsePacket? equipListResponse;
    List<Bag>? inventoryInfoList;
    float _updateInterval;
    bool _isLoading, _existRoom;
    double _lastUpdateTime;
    int _viewTime = -1;

    public enum Category { Detail, EquipApprove }

    public override string frameTitle => Text(PvRoomDetailUI26);

    public static PvRoomDetailWindowController Create(long roomUid, EquipListResponsePacket? equipListResponse, List<Bag>? inventoryInfoList, FrameWindowNavigation? navigation)
    {
        var window = Create<PvRoomDetailWindowController>(navigation);
        window._roomDetailInfo.room_uid = roomUid;
        window.equipListResponse = equipListResponse;
        window.inventoryInfoList = inventoryInfoList;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        _contentView = (PvRoomDetailContentView)info.contentView!;
        _viewTime = -1;
        CreateButtons();
        AddRules(_contentView, _roomDetailInfo);
        CreateMembers();
        TextUpdate_WaitTimer();
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(RoomInfoUpdate());
        if (_existRoom)
        {
            yield return Initialize();
            yield break;
        }
        yield return PvEntryUtility.Tell(PvRoomDetailUI29, PvRoomDetailUI30);
        OnClickBackButton();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!_existRoom || !_contentView.Exists())
            return;
        _updateInterval += (float)Clock.Delta;
        if (_updateInterval > RoomInfo_Update_Interval)
        {
            _updateInterval = 0;
            StartTask(RoomInfoUpdate());
        }
        TextUpdate_WaitTimer();
    }

    IEnumerator Initialize()
    {
        yield return CommonUtilBase.WhileConnecting(FetchThings());
        AddCategory(Category.Detail, Text(DefenseUI34), "GELM/PvP/PvRoomDetailContentView").categoryView.SetIcon("flag-red");
        var allowed = GlobalResources.instance.pvPRoomAutoMakeData.Find(_roomDetailInfo.autoMakePvPRoomID)?.entryApproveEquipItemNos;
        allowed = GlobalResources.instance.pvRuleData.Find(_roomDetailInfo.any_master_id)?.entryApproveEquipItemNos ?? allowed;
        if (allowed is { Length: > 0 })
        {
            AddCategory(() => ItemPreviewListController.Create().UpdateContent(PvEntryUtility.GetString_RoomName(_roomDetailInfo), allowed, frameWindowNavigation),
                Category.EquipApprove, Text(CommonDungeonUI35)).categoryView.SetIcon("menu-equipment");
        }
        SelectCategoryById(Category.Detail);
    }

    IEnumerator FetchThings()
    {
        if (equipListResponse is null)
            yield return CommonApi.GetEquipInfoListStart(reply => equipListResponse = reply);
        if (inventoryInfoList is null)
            yield return CommonApi.GetInventoryItemListStart(reply => inventoryInfoList = [.. reply.inBag ?? []]);
    }

    // Loads the room again. If a request is already running, callers wait for its answer.
    IEnumerator RoomInfoUpdate()
    {
        if (_isLoading)
        {
            yield return new Until(() => !_isLoading);
            yield break;
        }
        _isLoading = true;
        try
        {
            yield return CommonApi.PvpGetRoomDetailStart(detail =>
            {
                _existRoom = detail is { finished: false };
                if (_existRoom)
                {
                    _roomDetailInfo = detail!.Value;
                    _lastUpdateTime = Clock.Real;
                }
            }, _roomDetailInfo.room_uid);
        }
        finally
        {
            _isLoading = false;
        }
        TextUpdate_WaitTimer();
    }

    void TextUpdate_WaitTimer()
    {
        if (!_contentView.Exists())
            return;
        if (!_existRoom)
        {
            _contentView.timerText.Value = Text(PvRoomDetailUI27);
            return;
        }
        var wait = _roomDetailInfo.waitTime_sec - (int)(Clock.Real - _lastUpdateTime);
        var time = wait >= 1 ? wait : _roomDetailInfo.duration_sec + wait;
        if (time < 0 || time == _viewTime)
            return;
        _viewTime = time;
        var span = TimeSpan.FromSeconds(time);
        _contentView.timerText.Value = $"{Text(wait >= 1 ? PvRoomDetailUI2 : PvRoomDetailUI32)}{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
