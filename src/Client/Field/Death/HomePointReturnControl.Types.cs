public partial class HomePointReturnControl
{
    /// <summary>The kind of question that the current field asks.</summary>
    public static Type GetControlType()
    {
        var field = SceneManager.inst.currentField;
        return constants.eachFieldReviveMode ? TypeByField(field) : GameSystem.inst.dungeonController?.returnControl ?? TypeByEvent(field);
    }

    static Type TypeByField(FieldElement? field) => field switch
    {
        not { isRevive: true } => typeof(HomePointReturnControl_AutoReturn_Server),
        { reviveItemMo: < 1 } => typeof(HomePointReturnControl_AutoRevive_Server),
        _ => typeof(HomePointReturnControl_ManualRevive_Item),
    };

    static Type TypeByEvent(FieldElement? field)
    {
        var isTeamEvent = LumoEventMenuManager.isRunning;
        return field switch
        {
            _ when isTeamEvent && PlayerController.inst.eventstaff_type <= 0 => typeof(HomePointReturnControl_AutoReturn_Server),
            _ when isTeamEvent || field is { field_type: FieldType.WvW } => typeof(HomePointReturnControl_AutoRevive_Server),
            { field_rule: FieldVsRule.PvP, field_type: not FieldType.OfficialPvP } => typeof(HomePointReturnControl_ManualRevive_PvP),
            { is_revive: true } => typeof(HomePointReturnControl_ManualRevive_Item),
            _ => typeof(HomePointReturnControl_Unrevive),
        };
    }
}
