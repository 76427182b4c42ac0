/// <summary>Characters that can wear a costume in its preview.</summary>
public sealed record AvatarPreviewPack(int playerIndex, PlayerInfo[] playerInfo, int sexNo);

/// <summary>A prize draw that is paid with items, with the texts and pictures for the paid shop.</summary>
public sealed record PaidShopGameGachaElementPack(PaidShopGameGachaElement paidShopElement, GameGachasElement gachaElement);

/// <summary>A time-limited resource, with the amount that the account has.</summary>
public sealed record TimeLimitResourcePack(TimeLimitResourceElement element, TimeLimitResourceListResponsePacket.ResourceData packet);
