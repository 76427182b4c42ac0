/// <summary>
/// Arguments for logging a character in. If there is no information about a character, the most recent one is logged in again.
/// </summary>
public readonly record struct LoginArguments(
    PlayerInfo? info, bool isLogin, bool isTitleLogin, int channel, int mapNo, bool isAvaUpdate = false,
    bool isCheckAppVersion = false, int roomNo = 0, bool skipBackTitle = false, bool hasMissedRoom = false);
