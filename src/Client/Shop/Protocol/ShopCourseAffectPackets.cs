/// <summary>Lets the paid courses of the account take effect.</summary>
public sealed class ShopCourseAffectRequest : EmptyRequestPacket;

public sealed class ShopCourseAffectResponse : ResultResponsePacket;
