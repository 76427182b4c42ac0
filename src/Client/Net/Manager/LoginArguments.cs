/// <summary>How a character is to be logged in. Without a character it is the one of the last login.</summary>
public readonly record struct LoginArguments(
    PlayerInfo? info, bool isLogin, bool isTitleLogin, int channel, int mapNo, bool isAvaUpdate = false,
    bool isCheckAppVersion = false, int roomNo = 0, bool skipBackTitle = false, bool hasMissedRoom = false);
