/// <summary>Asks somebody to be a friend.</summary>
public sealed class FrinedAskRequest(int target_chara_no, string? message) : PlayerAskRequest(target_chara_no, message);

public sealed class FriendAskRespons : PlayerAskRespons;
