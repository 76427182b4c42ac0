/// <summary>Asks the server to apply the account's subscriptions to the character.</summary>
public sealed class ShopCourseAffectRequest : EmptyRequestPacket;

public sealed class ShopCourseAffectResponse : ResultResponsePacket;
