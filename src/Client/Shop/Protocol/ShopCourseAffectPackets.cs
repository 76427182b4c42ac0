/// <summary>Lets the paid courses of the account take effect.</summary>
public sealed class ShopCourseAffectRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_SHOP_COURSE_AFFECT);

public sealed class ShopCourseAffectResponse : ResultResponsePacket;
