/// <summary>Sends a friend request to another player.</summary>
public sealed class FrinedAskRequest(int target_chara_no, string? message) : PlayerAskRequest(target_chara_no, message);

public sealed class FriendAskRespons : PlayerAskRespons;
