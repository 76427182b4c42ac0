public partial class MiniMap
{
    /// <summary>A character or object in the game world that has an icon on the minimap.</summary>
    public interface ITarget
    {
        /// <summary>Whether the target still exists; if not, its icon is removed.</summary>
        bool enable { get; }
        int id { get; }
        Vector3 position { get; }

        /// <summary>Offset of the icon on the large map, so that it does not cover other icons.</summary>
        Vector3 offset => Vector3.Zero;
        bool visible => true;
        IconKind kind { get; }

        /// <summary>Name beside the icon on the large map; empty for no name.</summary>
        string name => "";
    }

    sealed record TargetOPC(FieldPlayerController character) : ITarget
    {
        public bool enable => character.Exists();
        public int id => character.seatId.seatNo;
        public Vector3 position => character.Transform.Position;
        public bool visible => !character.isHiding && !character.isDead;
        public IconKind kind => GetIconKindOPC(character.seatId, character.teamType, character);
    }

    sealed record TargetMOB(FieldPlayerController character) : ITarget
    {
        public bool enable => character.Exists();
        public int id => character.seatId.seatNo;
        public Vector3 position => character.Transform.Position;
        public bool visible => !character.isDead;
        public IconKind kind => GetIconKindMOB(character);
    }

    sealed record TargetNPC(NPCController npc, bool isQuestMark = false) : ITarget
    {
        public bool enable => npc.Exists();
        public int id => npc.NpcElement.npcNo;
        public bool visible => npc.IsForceDisp && (!isQuestMark || npc.hasQuestNews);
        public Vector3 position => npc.Transform.Position;
        public Vector3 offset { get; } = -new Vector3(npc.NpcElement.iconAdjust.X, 0, npc.NpcElement.iconAdjust.Y);
        public IconKind kind => IconKind.NPC;
        public string name => isQuestMark ? "" : npc.NpcElement.name;

        /// <summary>Name of the icon for the NPC's trade, such as shop or storage.</summary>
        public string mark => npc.NpcElement.iconName;
    }

    sealed record TargetPortal(PortalController portal) : ITarget
    {
        public bool enable => portal.Exists();
        public int id => portal.m_portal_id;
        public Vector3 position => portal.Transform.Position;
        public bool visible => portal.m_IsMinimapEnable && portal.m_unlockPortal;
        public IconKind kind => IconKind.PORTAL;
    }

    sealed record TargetFieldObject(FieldObjectController thing) : ITarget
    {
        public bool enable => thing.Exists();
        public int id => thing.element.id;
        public Vector3 position => thing.Transform.Position;
        public IconKind kind => IconKind.FIELD_OBJECT;
    }

    sealed record TargetRaderOPC(MapRadarResponsePacket.MapRadarElement element) : ITarget
    {
        public bool enable => true;
        public int id => element.seatNo.seatNo;
        public Vector3 position => element.pos;
        public IconKind kind => GetIconKindOPC(element.seatNo, (GameConstants.TeamType)element.teamType, null);
    }
}
