/// <summary>Somebody wants to be a friend.</summary>
public sealed class FriendPromptRespons : PlayerPromptRespons;
