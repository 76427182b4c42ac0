using System.Collections;
using Equip;
using TeamType = PvRuleElement.TeamType;
using static DialogBase.BackgroundType;
using static PvCreateUtility;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets the player choose a rule, change its settings, and make a room with them.</summary>
public sealed partial class PvRoomCreateWindowPage(PvRoomSearchWindowController _frameWindow)
{
    readonly LimitedGvgPeriod _limitedGvg = LimitedGvgPeriod.Create();
    PvRoomCreateContentView _contentView = null!;
    RoomSettings _setting = new();
    PvRuleElement? _lastDisplayElement;
    int _activePartyMember, _activeGuildMember;

    public bool isCreatingRoom { get; private set; }

    static PvRuleData Rules => GlobalResources.instance.pvRuleData;

    public IEnumerator StartContent(PvRoomCreateContentView view)
    {
        yield return CommonUtilBase.WhileConnecting(CountMembers());
        if (view.Exists())
            ShowRules(view);

        IEnumerator CountMembers()
        {
            yield return PvEntryUtility.GetPartyMemberCount(count => _activePartyMember = count);
            yield return PvEntryUtility.GetGuildMemberCount(count => _activeGuildMember = count);
        }
    }

    public void ShowRules(PvRoomCreateContentView view)
    {
        _contentView = view;
        SelectRoomType(UpdateRuleList(TeamType.SEACH_ALL));
    }

    /// <summary>Lists the rules that this NPC offers now. The rule shown last stays chosen if it is among them.</summary>
    public PvRuleElement? UpdateRuleList(TeamType type)
    {
        _contentView.ClearRuleCells();
        var rules = Rules.values.Where(rule => IsOffered(rule) && (type == TeamType.SEACH_ALL || rule.teamType == type)).ToList();
        foreach (var rule in rules)
        {
            // Keeps the settings when keys or pad come back to the chosen rule.
            _contentView.AddRuleCell(cell =>
            {
                if (cell.Element != _lastDisplayElement)
                    SelectRoomType(cell.Element);
            }, rule);
        }
        return rules.Find(rule => rule == _lastDisplayElement) ?? rules.FirstOrDefault();
    }

    public void SelectRoomType(PvRuleElement? element)
    {
        _lastDisplayElement = element;
        _contentView.ShowRule(element);
        if (element is null)
            return;
        _setting = new();
        _setting.Init(element);
        _contentView.ShowSettings(GetRoomRuleConfig(element));
        var setting = _setting;
        _contentView.SettingCreateButton(() => CreateRoom(setting), () => OpenEquipApprove(setting), element.entryApproveEquipItemNos.Length > 0);
    }

    /// <summary>Opens the list of items that players may wear in the room.</summary>
    public void OpenEquipApprove(RoomSettings setting) => ItemPreviewListController.Create()
        .UpdateContent(setting.roomName is { Length: > 0 } name ? Markup.Escape(name) : setting.element.jpName, setting.element.entryApproveEquipItemNos,
            _frameWindow.frameWindowNavigation);

    public void CreateRoom(RoomSettings setting)
    {
        if (!isCreatingRoom)
            _frameWindow.StartTask(Create(setting));
    }

    bool IsOffered(PvRuleElement rule)
    {
        var npc = PvRoomNpcContext.globalParam;
        if (rule.shopNo == 0 ? npc.isEventPvP : rule.shopNo != npc.shopNo)
            return false;
        if (rule.teamType == TeamType.PARTY && _activePartyMember < 1 || rule.teamType == TeamType.GUILD && _activeGuildMember < 1)
            return false;
        return rule.isPermitLocale() && !_limitedGvg.IsLimited(rule.id) && rule.CheckPlayerRankLimit(PlayerController.inst.playerStatus.playerRank);
    }

    IEnumerator Create(RoomSettings setting)
    {
        isCreatingRoom = true;
        try
        {
            if (RefusalFor(setting) is { } refusal)
            {
                yield return OkDialog.Create(null, "", StringTable.GetStringTable(refusal), InvisibleButton);
                yield break;
            }
            var mayGoOn = false;
            yield return PlaceAtStake.Ask(answer => mayGoOn = answer);
            if (!mayGoOn)
                yield break;
            ServerApiResult? result = null;
            yield return RoomEntry.Open(answer => result = answer, (dest, offered) => OfferCompanions(dest, setting, offered),
                dest => _limitedGvg.IsLimited(setting.master_id) ? null : PvpMakeRoomStart(dest, setting));
            if (result is null)
                yield break;
            if (result == GAMEAPIRESULT_OK)
                yield return OfferToEnter(setting);
            else
                PvEntryUtility.Tell(PvRoomCreateUI28, PvRoomCreateUI30, InvisibleButton);
            _frameWindow.ShutDown_Public();
        }
        finally
        {
            isCreatingRoom = false;
        }
    }

    // Offers the room in which somebody from the party waits for a battle with the same rule.
    IEnumerator OfferCompanions(Action<bool> dest, RoomSettings setting, HashSet<long> offered)
    {
        PvpRoomDetailInfo? found = null;
        yield return CommonUtilBase.WhileConnecting(Find());
        if (found is not { } companions)
            yield break;
        offered.Add(companions.room_uid);
        var isJoining = false;
        yield return RoomEntry.AskToJoin(yes => isJoining = yes, companions);
        dest(!isJoining);
        if (isJoining)
            PvRoomDetailWindowController.Create(companions.room_uid, _frameWindow.equipListResponse, _frameWindow.inventoryInfoList, _frameWindow.frameWindowNavigation);

        IEnumerator Find()
        {
            PvpRoomInfo[] rooms = [];
            yield return CommonApi.PvpListRoomStart((_, list) => rooms = list, 0, TeamType.SEACH_ALL, false);
            foreach (var room in rooms.Where(room => room.find_ally && room.mission_no == setting.master_id && room.waitTime_sec > 0 && !offered.Contains(room.room_uid)))
            {
                yield return CommonApi.PvpGetRoomDetailStart(detail => found = detail is { } info && PartyManager.inst!.IsIn(info)
                    && PvEntryUtility.CheckAccept(info, _frameWindow.equipListResponse, _frameWindow.inventoryInfoList) ? info : null, room.room_uid);
                if (found is not null)
                    yield break;
            }
        }
    }

    StringTable.TableData? RefusalFor(RoomSettings setting)
    {
        var allowed = setting.element.entryApproveEquipItemNos;
        if (allowed.Length > 0 && !(_frameWindow.equipListResponse is { } worn && EquipUpgradeUtil.CheckEquip(worn, _frameWindow.inventoryInfoList, allowed)))
            return PvRoomCreateUI49;
        var isOfGuilds = GlobalResources.instance.fieldData.Find(setting.mapNo)?.field_rule.IsGvG() is true;
        return isOfGuilds && PlayerController.inst.guildName.Length == 0 ? PvRoomCreateUI29 : null;
    }

    static IEnumerator OfferToEnter(RoomSettings setting)
    {
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, StringTable.GetStringTable(PvRoomCreateUI26), StringTable.GetStringTable(PvRoomCreateUI27));
        if (!isGoing)
            yield break;
        // Checks the room again, because it may have closed or begun while the player was reading the question.
        long room = 0;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpListRoomStart((reserved, _) => room = reserved, 0, TeamType.SEACH_INVALID, setting.countMode));
        if (room > 0)
            CommonApi.PvpEnterMap(room);
        else
            PvEntryUtility.Tell(PvRoomDetailUI16, PvRoomDetailUI17, InvisibleButton);
    }
}
