using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoomField;
using static GuildRoomFarmKind;

/// <summary>
/// The guild farm that the player visits, with the state and the 3D models of its plots. It is created when the server lets the player in,
/// and removed when the player enters another map.
/// </summary>
public sealed partial class GuildRoomFarmController : Component
{
    static GuildRoomFarmController? made;

    int m_facility_id;
    long m_room_uid;
    GuildRoomSectionInfo m_section_info;
    readonly List<FrameSituation> m_field_infos = [], m_fish_infos = [], m_mine_infos = [], m_tree_infos = [];

    public static GuildRoomFarmController? instance => made.Exists() ? made : null;

    /// <summary>Key of the farm in <see cref="GuildRoomFacilityData"/>.</summary>
    public int facility_id => m_facility_id;

    public long room_uid => m_room_uid;
    public GuildRoomSectionInfo section_info => m_section_info;
    public FrameSituation[] field_infos => [.. m_field_infos];
    public FrameSituation[] fish_infos => [.. m_fish_infos];
    public FrameSituation[] mine_infos => [.. m_mine_infos];
    public FrameSituation[] tree_infos => [.. m_tree_infos];

    GuildRoomFacilityElement? Facility => GlobalResources.instance.guildRoomFacilityData.Find(m_facility_id);

    [ModuleInitializer]
    internal static void Register()
    {
        RoomTask.Add(fieldNo => instance is { } farm && farm.Facility?.field_no == fieldNo, () => new MapIn());
        NetManager.CharacterLeft.Add(() => instance?.Object.Destroy());
    }

    public static GuildRoomFarmController Create()
    {
        if (instance is { } known)
            return known;
        made = new SceneObject(nameof(GuildRoomFarmController)).Add<GuildRoomFarmController>();
        made.Object.KeepAcrossScenes();
        return made;
    }

    /// <summary>Stores the farm's data, which the server sends when it lets the player in.</summary>
    public void SetInfo(int facility_id, long room_uid, GuildRoomFacilityInfo[] facility_infos, GuildRoomSectionInfo section_info)
    {
        m_facility_id = facility_id;
        m_room_uid = room_uid;
        m_section_info = section_info;
        var now = Clock.LocalTime.UtcDateTime;
        foreach (var kind in Kinds)
        {
            var situations = SituationsOf(kind)!;
            situations.Clear();
            situations.AddRange(GetFrameSituationInGuildRoomFacilityInfo.GetSituations(facility_infos, section_info.GetSectionCount((int)kind), (int)kind, now));
        }
    }

    /// <summary>Called when the player arrives on a map. Removes the farm's data if the map is not that farm.</summary>
    public static void Arrive(int fieldNo)
    {
        if (instance is { } farm && farm.Facility?.field_no != fieldNo)
            farm.Object.Destroy();
    }

    /// <summary>Returns all plots of a kind; null for an unknown kind.</summary>
    public FrameSituation[]? GetSituations(int kind) => SituationsOf((GuildRoomFarmKind)kind)?.ToArray();

    public FrameSituation? GetSituation(int kind, int frame_index) => SituationsOf((GuildRoomFarmKind)kind)?.Find(situation => situation.id == frame_index);

    /// <summary>Requests the state of a plot again after another member has changed it.</summary>
    public void Refresh(GuildRoomFarmKind kind, int frame_index)
    {
        if (GetSituation((int)kind, frame_index) is { } situation)
            CommonApi.GuildRoomFarmSingleGet(reply =>
            {
                if (reply.result == ServerApiResult.GAMEAPIRESULT_OK && this.Exists())
                    Take(kind, situation, reply);
            }, m_facility_id, (int)kind, frame_index);
    }

    /// <summary>Updates a plot, and the level of all plots of its kind, from the server's answer.</summary>
    public void Take(GuildRoomFarmKind kind, FrameSituation situation, GuildRoomFarmSingleGetResponsePacket reply)
    {
        situation.harvest_items.Clear();
        GetFrameSituationInGuildRoomFacilityInfo.Take(situation, reply.info, Clock.LocalTime.UtcDateTime);
        SetSituation(situation, (int)kind);
        SetSectionExpAndLevel((int)kind, reply.exp, reply.level);
    }

    /// <summary>Stores the new state of a plot and shows it.</summary>
    public void SetSituation(FrameSituation situation, int farm_kind)
    {
        UpdateNPC(GetNPC(farm_kind, situation.id), farm_kind, situation.state, situation.bonus_value, (int)situation.rest_time.TotalSeconds);
        GetSituation(farm_kind, situation.id)?.Copy(situation);
    }

    /// <summary>Stores the new level for a kind of plot, and adds the plots that this level unlocks.</summary>
    public void SetSectionExpAndLevel(int farm_kind, int exp, int level)
    {
        if (SituationsOf((GuildRoomFarmKind)farm_kind) is not { } situations)
            return;
        m_section_info.exp?[farm_kind] = exp;
        m_section_info.level?[farm_kind] = level;
        var old = m_section_info.GetSectionCount(farm_kind);
        var count = Facility?.GetSectionCount(farm_kind, exp) ?? 0;
        m_section_info.SetSectionCount(count, farm_kind);
        for (var i = old; i < count; i++)
        {
            var situation = GetSituation(farm_kind, i);
            if (situation is null)
            {
                situation = new() { id = i };
                situations.Add(situation);
            }
            AddFarmNPC(npc => UpdateNPC(npc, farm_kind, situation.state, 0, 0), farm_kind, i);
        }
    }

    List<FrameSituation>? SituationsOf(GuildRoomFarmKind kind) => kind switch
    {
        kField => m_field_infos,
        kFish => m_fish_infos,
        kMine => m_mine_infos,
        kTree => m_tree_infos,
        _ => null,
    };

    sealed class MapIn : RoomTask
    {
        public override IEnumerator Execute() => instance!.MapInTask();
    }
}
