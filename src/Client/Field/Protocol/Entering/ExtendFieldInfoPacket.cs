/// <summary>Additional portals and monsters of a map, which are not in the tables.</summary>
public sealed class ExtendFieldInfoPacket : ResponsePacket
{
    public PortalInfo[]? portalInfoS = [];
    public int[]? mob_idS = [];

    public struct PortalInfo
    {
        public int portal_id;

        /// <summary>Position of the portal, and position at which characters arrive.</summary>
        public Vector3 pos, player_pos;
        public int field_no;
    }

    public override void Body(Codec c)
    {
        c.List8(ref portalInfoS, Portal);
        c.List8(ref mob_idS, (c, ref id) => c.I32(ref id));
    }

    internal static void Portal(Codec c, ref PortalInfo portal)
    {
        c.Vector3(ref portal.pos);
        c.I32(ref portal.field_no);
    }

    internal static void PortalV2(Codec c, ref PortalInfo portal)
    {
        c.I32(ref portal.portal_id);
        c.Vector3(ref portal.player_pos);
        Portal(c, ref portal);
    }
}
