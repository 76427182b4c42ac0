/// <summary>Friend request from another player.</summary>
public sealed class FriendPromptRespons : PlayerPromptRespons;
