using System.Collections;
using static GuildRoomFarmEffectData;
using static GuildRoomFarmKind;

// 3D models of the plots on the farm. Each shows its plant and the time until the harvest.
public partial class GuildRoomFarmController
{
    const string EffectName = "GrowEffect";

    static readonly GuildRoomFarmKind[] Kinds = [kField, kFish, kMine, kTree];

    readonly List<NPCController> m_field_npcs = [], m_fish_npcs = [], m_mine_npcs = [], m_tree_npcs = [];

    /// <summary>Creates the models of all plots when the player has arrived on the farm.</summary>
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

    /// <summary>Creates the model of a plot; returns null if the tables do not contain the plot.</summary>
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

    // Starts a timer that shows the plant as ripe when the harvest time has come. Removes the timer if no time is left, because it could
    // otherwise show a harvest on an empty plot.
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
