/// <summary>Areas of a map that trigger switches, and the actions that are running.</summary>
public class SwitchConditionManager
{
    readonly List<SwitchActionArea> m_areas = [], m_entered_areas = [];
    readonly Queue<int> m_area_create_tasks = [];
    SwitchActionManager m_action_manager = new();

    public SwitchActionArea[] areas => [.. m_areas];

    public virtual void SetMapNo(int map_no)
    {
        m_areas.Clear();
        m_entered_areas.Clear();
        m_area_create_tasks.Clear();
        m_action_manager = new();
        foreach (var row in GlobalResources.instance.switchActionData.FindInMapNo(map_no))
            AddArea(row);
    }

    public virtual SwitchActionArea? AddArea(SwitchActionElement? element)
    {
        if (element is not { switch_condition: SwitchActionData.SwitchCondition.kArea } || element.map_no != NetManager.inst.channelFieldNo
            || m_areas.Exists(known => known.switch_id == element.id) || element.GetSwitchArea() is not { } box)
            return null;
        var area = new SwitchActionArea(element.id, box.left_bottom, box.right_top);
        m_entered_areas.RemoveAll(entered => entered.switch_id == area.switch_id);
        m_areas.Add(area);
        return area;
    }

    /// <summary>Calls back with the ID of each switch whose area the player has entered.</summary>
    public virtual void CheckCondition(Action<int> hit_action)
    {
        while (m_area_create_tasks.TryDequeue(out var id))
            AddArea(GlobalResources.instance.switchActionData.Find(id));
        if (!PlayerController.inst.Exists())
            return;
        for (var i = m_areas.Count - 1; i >= 0; i--)
        {
            var area = m_areas[i];
            if (IsPlayingAction(area.switch_id) || !area.InArea(PlayerController.inst.Transform.Position))
                continue;
            m_areas.RemoveAt(i);
            m_entered_areas.Add(area);
            hit_action(area.switch_id);
        }
        foreach (var area in m_entered_areas)
        {
            var isInside = area.InArea(PlayerController.inst.Transform.Position);
            // If the player is in the area again while the switch's action is still running, ends other actions as if the switch had been
            // triggered again.
            if (isInside && IsPlayingAction(area.switch_id))
                ClearActionInActionStart(area.switch_id);
            // Lets the switch be triggered again once the player has left its area and its action is over. This is checked here, because an
            // action that never began (such as a sound while sounds are switched off) does not report its end.
            else if (!isInside && !IsPlayingAction(area.switch_id))
                WaitAgain(area.switch_id);
        }
    }

    public void AddAction(int id, ISwitchAction action) => m_action_manager.AddAction(id, action);

    /// <summary>Ends the actions that last until this switch is triggered.</summary>
    public void ClearActionInActionStart(int id)
    {
        foreach (var row in GlobalResources.instance.switchActionData.FindInClearSwitchID(id))
            m_action_manager.ClearAction(row.id);
    }

    /// <summary>
    /// Ends the actions of all switches whose area the player has left. Needed after a teleport, because the player has then not passed the
    /// switch that normally ends them.
    /// </summary>
    public void EndWhatIsLeftBehind()
    {
        foreach (var area in m_entered_areas)
        {
            if (!area.InArea(PlayerController.inst.Transform.Position)
                && GlobalResources.instance.switchActionData.Find(area.switch_id) is { clear_condition: SwitchActionData.ClearCondition.kSwitch })
                m_action_manager.ClearAction(area.switch_id);
        }
    }

    public void ActionFinishCallback(int id, ISwitchAction action)
    {
        WaitAgain(id);
        m_action_manager.RemoveAction(id, action);
    }

    public bool IsPlayingAction(int id) => m_action_manager.IsPlayingAction(id);

    void WaitAgain(int id)
    {
        if (GlobalResources.instance.switchActionData.Find(id) is { loop: true })
            m_area_create_tasks.Enqueue(id);
    }
}
