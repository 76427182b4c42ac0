using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoomField;
using static GuildRoomFarmEffectData;
using static GuildRoomFarmKind;

/// <summary>The farm in which the player is: its plots, and the things that stand for them. It is there from the door on, until the player is anywhere else.</summary>
public sealed class GuildRoomFarmController : Component
{
    static GuildRoomFarmController? made;

    int m_facility_id;
    long m_room_uid;
    GuildRoomSectionInfo m_section_info;
    readonly List<FrameSituation> m_field_infos = [], m_fish_infos = [], m_mine_infos = [], m_tree_infos = [];

    public static GuildRoomFarmController? instance => made.Exists() ? made : null;

    /// <summary>The key of <see cref="GuildRoomFacilityData"/>.</summary>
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

    /// <summary>Takes what the server said at the door.</summary>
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

    /// <summary>The player is in a field now. The farm ends unless it is this one.</summary>
    public static void Arrive(int fieldNo)
    {
        if (instance is { } farm && farm.Facility?.field_no != fieldNo)
            farm.Object.Destroy();
    }

    /// <summary>The plots of a kind; none for what is no kind.</summary>
    public FrameSituation[]? GetSituations(int kind) => SituationsOf((GuildRoomFarmKind)kind)?.ToArray();

    public FrameSituation? GetSituation(int kind, int frame_index) => SituationsOf((GuildRoomFarmKind)kind)?.Find(situation => situation.id == frame_index);

    /// <summary>Shows a plot that has changed, and keeps how it is.</summary>
    public void SetSituation(FrameSituation situation, int farm_kind)
    {
        UpdateNPC(GetNPC(farm_kind, situation.id), farm_kind, situation.state, situation.bonus_value, (int)situation.rest_time.TotalSeconds);
        GetSituation(farm_kind, situation.id)?.Copy(situation);
    }

    /// <summary>A part of the farm has learned something, and may have more plots now.</summary>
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

    // The things of the farm that stand for its plots. Each shows what grows there, and how long that takes.

    const string EffectName = "GrowEffect";

    static readonly GuildRoomFarmKind[] Kinds = [kField, kFish, kMine, kTree];

    readonly List<NPCController> m_field_npcs = [], m_fish_npcs = [], m_mine_npcs = [], m_tree_npcs = [];

    /// <summary>Builds the farm once the player is there.</summary>
    public IEnumerator MapInTask()
    {
        foreach (var kind in Kinds)
        {
            ThingsOf(kind)!.ForEach(SceneManager.npcManager.DestroyNPC);
            ThingsOf(kind)!.Clear();
        }
        foreach (var row in GlobalResources.instance.guildRoomFarmEffectData.values)
            yield return EffectManager.instance.LoadEffectResource(null, GlobalResources.instance.effectData.Find(row.effect_id), isResident: false);
        foreach (var kind in Kinds)
        {
            for (var i = 0; i < m_section_info.GetSectionCount((int)kind); i++)
                yield return AddFarmNPC(_ => { }, (int)kind, i);
        }
        foreach (var kind in Kinds)
        {
            foreach (var situation in SituationsOf(kind)!)
                UpdateNPC(GetNPC((int)kind, situation.id), (int)kind, situation.state, situation.bonus_value, (int)situation.rest_time.TotalSeconds);
        }
    }

    /// <summary>Puts up what stands for a plot. There is no task when the tables do not know it.</summary>
    public TaskHandle? AddFarmNPC(Action<NPCController> callback, int kind, int index)
    {
        if (PlaceOf(kind, index) is not { } place || GlobalResources.instance.npcData.Find(place.npc_id) is not { } row)
            return null;
        return SceneManager.npcManager.AddNewNPCStart(npc =>
        {
            if (!npc.Exists() || !this.Exists())
                return;
            ThingsOf((GuildRoomFarmKind)kind)?.Add(npc);
            callback(npc);
        }, row);
    }

    public NPCController? GetNPC(int kind, int frame_index) => PlaceOf(kind, frame_index) is { } place
        ? ThingsOf((GuildRoomFarmKind)kind)?.Find(npc => npc.Exists() && npc.NpcElement.npcNo == place.npc_id) : null;

    public void UpdateNPC(NPCController? npc, int kind, State state, int bonus_value, int rest_time_second)
    {
        if (!npc.Exists())
            return;
        var rest = TimeSpan.FromSeconds(rest_time_second);
        ChangeNPCEffect(npc.Object, kind, state, bonus_value);
        AddRestTimeTextToName(npc.namePanel, rest);
        AddActionTimer(npc.Object, kind, rest);
    }

    public void ChangeNPCEffect(SceneObject? thing, int kind, State state, int bonus_value)
    {
        if (!thing.Exists())
            return;
        foreach (var effect in thing.Children.Where(child => child.Name == EffectName))
            effect.Destroy();
        AddEffect(thing, kind, state, bonus_value);
    }

    static void AddEffect(SceneObject thing, int kind, State state, int bonus_value)
    {
        if (GlobalResources.instance.guildRoomFarmEffectData.Find(kind, state, bonus_value) is not { } row
            || EffectManager.instance.GetEffectObject(row.effect_id, stayTime: 0, startTime: 0, speed: 1) is not { } effect)
            return;
        effect.Object.Name = EffectName;
        effect.autoDestroy = false;
        effect.Object.SetParent(thing, keepWorld: false);
        effect.Transform.LocalPosition = Vector3.Zero;
        effect.Transform.LocalRotation = Quaternion.Identity;
        effect.Transform.LocalScale = Vector3.One;
    }

    static void AddRestTimeTextToName(OverheadPanel.OverheadPanelNPC? label, TimeSpan rest)
    {
        if (label.Exists())
            (label.Get<AddRestTimeTextDisplay>() ?? label.Object.Add<AddRestTimeTextDisplay>()).SetRestTime(rest);
    }

    // A timer that is left from before would show a harvest where nothing grows any more.
    void AddActionTimer(SceneObject thing, int kind, TimeSpan rest)
    {
        var timer = thing.Get<ActionTimer>();
        if (rest <= TimeSpan.Zero)
        {
            timer?.Remove();
            return;
        }
        if (timer is null)
        {
            timer = thing.Add<ActionTimer>();
            timer.is_once = true;
            timer.interval = rest;
            timer.action = () => ChangeNPCEffect(thing, kind, State.kHarvest, 0);
        }
        timer.SetRestTime(rest);
    }

    GuildRoomFarmPlacementElement? PlaceOf(int kind, int index) => GlobalResources.instance.guildRoomFarmPlacementData.Find(m_facility_id, kind, index);

    List<NPCController>? ThingsOf(GuildRoomFarmKind kind) => kind switch
    {
        kField => m_field_npcs,
        kFish => m_fish_npcs,
        kMine => m_mine_npcs,
        kTree => m_tree_npcs,
        _ => null,
    };
}
