using System.Collections;
using System.Globalization;
using static PvEntryUtility;
using static StringTable.TableData;
using TeamType = PvRuleElement.TeamType;

// Content of the page: buttons, rules and players.
public sealed partial class PvRoomDetailWindowController
{
    void CreateButtons()
    {
        var room = _roomDetailInfo;
        var view = _contentView!;
        var bag = inventoryInfoList ?? [];
        if (HasPlace)
        {
            // Players who have joined can enter even if the room is full.
            view.CreateButton(() => StartTask(GoIn()), Text(PvRoomDetailUI8));
            view.CreateButton(() => StartTask(EntryCancel()), Text(PvRoomDetailUI4));
            return;
        }
        // Nobody can join a battle that has begun.
        if (room.waitTime_sec > 0 && CheckAccept(room, equipListResponse, bag))
            view.CreateButton(() => StartTask(Entry(confirmFieldIn: true)), Text(PvRoomDetailUI18));
        if (room.inspection_ok)
            view.CreateButton(() => StartTask(EntryWatching()), Text(PvRoomCreateUI31));
    }

    internal static void AddRules(PvRoomDetailContentView view, PvpRoomDetailInfo room)
    {
        view.picture.Show(room.map_no);
        view.descriptionText.Value = GlobalResources.instance.pvRuleData.Find(room.any_master_id)?.jpDesc ?? "";
        if (!string.IsNullOrEmpty(room.roomName))
            view.AddRule(Text(PvRoomCreateUI41), Markup.Escape(room.roomName));
        view.AddRule(Text(PvRoomDetailUI41), GetRuleName(room));
        foreach (var (label, value) in GetDescRule(room))
            view.AddRule(label, value);
        view.AddRule(Text(PvRoomDetailUI33), GlobalResources.instance.fieldData.Find(room.map_no)?.field_jname ?? "");
        view.AddRule(Text(PvRoomDetailUI34), TeamTypeToString((TeamType)room.TeamType));
        view.AddRule(Text(PvRoomDetailUI1), $"{room.playerInfoS?.Length ?? 0}/{CapacityOf(room.rule, room.maximum_join)}");
        view.AddRule($"{Text(PvRoomDetailUI38)} Lv", $"{room.limit_lv_min}～{room.limit_lv_max}");
        if (GlobalResources.instance.pvRuleData.enablePlayerRankLimit)
            view.AddRule(Text(PvRoomCreateUI45), string.Create(CultureInfo.InvariantCulture, $"{room.limitPlayerRankMin}～{room.limitPlayerRankMax}"));
    }

    void CreateMembers()
    {
        _contentView!.memberAreaTitle.Value = Text(PvRoomDetailUI9);
        _contentView.noneText.Value = StringTable.NobodyHasAPlace;
        _contentView.noneText.Object.Active = _roomDetailInfo.playerInfoS is not { Length: > 0 };
        if (_roomDetailInfo.rule.IsGvG())
        {
            StartTask(CreateGuilds(_contentView));
            return;
        }
        foreach (var player in _roomDetailInfo.playerInfoS ?? [])
            AddMember(player, _contentView.memberList, frameWindowNavigation);
    }

    // Groups the players by guild. Players whose profile cannot be loaded are left out, because their guild is unknown.
    IEnumerator CreateGuilds(PvRoomDetailContentView view)
    {
        var guilds = new Dictionary<int, (AccordionView group, int count)>();
        foreach (var player in _roomDetailInfo.playerInfoS ?? [])
        {
            GetCharacterProfileRespons? profile = null;
            yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, player.character_no);
            if (!view.Exists())
                yield break;
            if (profile?.info is not { } info)
                continue;
            if (!guilds.TryGetValue(info.guild_no, out var guild))
                guild.group = AccordionView.Create(view.memberList, Markup.Escape(info.guild_name ?? ""));
            guilds[info.guild_no] = guild with { count = guild.count + 1 };
            AddMember(player, guild.group.content, frameWindowNavigation);
            guild.group.countText.Value = $"[{guild.count + 1}]";
        }
    }

    internal static void AddMember(PvpRoomPalyerInfo player, SceneObject parent, FrameWindowNavigation? navi = null)
    {
        var cell = PlayerListCellViewController.Create();
        cell.Object.SetParent(parent, keepWorld: false);
        var view = cell.contentView;
        view.commentAreaObj.Active = false;
        view.nameText.Value = Markup.Escape(player.name ?? "");
        view.idText.Value = player.character_no.ToString("#,0", CultureInfo.InvariantCulture);
        view.levelText.Value = $"Lv{player.base_lv}";
        view.jobText.Value = GlobalResources.instance.jobData.FindByJobID(player.feature_no)?.name ?? "";
        cell.onClick.Add(_ => ProfileWindowController.Create(player.character_no, navi: navi));
        // The list of a guild is folded at first, and objects that are not active cannot run tasks of their own.
        CommonUtilBase.StartCoroutine(view.profileIconLoader.LoadPlayerIconImage(player.character_no, isForce: false));
    }
}
