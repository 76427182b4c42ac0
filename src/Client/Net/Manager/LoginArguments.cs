/// <summary>Arguments for logging a character in. Without a character number, the last character is used.</summary>
public readonly record struct LoginArguments(
    PlayerInfo? info, bool isLogin, bool isTitleLogin, int channel, int mapNo, bool isAvaUpdate = false,
    bool isCheckAppVersion = false, int roomNo = 0, bool skipBackTitle = false, bool hasMissedRoom = false);
