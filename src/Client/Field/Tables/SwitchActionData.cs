/// <summary>Table of the actions that start when the player enters an invisible area.</summary>
public sealed class SwitchActionData : DataParseAllDicAbstract<int, SwitchActionElement>
{
    public enum SwitchCondition { kArea = 1, kTime, kKillMob }
    public enum ActionType { kMob = 1, kMessage, kEffect, kNPC, kSE, kBGM }
    public enum ClearCondition { kNone, kSwitch, kTime }

    public override bool Create(byte[]? bytes) => Create("SwitchActions", bytes, reader => reader.ReadInt(), ReadElement, action => action.id);

    public SwitchActionElement? Find(int id) => FindInternal(id);
    public List<SwitchActionElement> FindInMapNo(int map_no) => FindAllInternal(action => action.map_no == map_no);

    /// <summary>Actions that end when this switch (an invisible area on the map) is triggered.</summary>
    public List<SwitchActionElement> FindInClearSwitchID(int id) =>
        FindAllInternal(action => action.clear_condition == ClearCondition.kSwitch && action.clear_value == id);
}
