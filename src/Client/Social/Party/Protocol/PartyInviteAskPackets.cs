/// <summary>Invites a player to the party.</summary>
public sealed class PartyInviteAskRequest(int target_chara_no, string? message) : PlayerAskRequest(target_chara_no, message);

public sealed class PartyInviteAskRespons : PlayerAskRespons;
