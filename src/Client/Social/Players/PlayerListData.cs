/// <summary>A player in a list, such as the friend list, the guild's members or the players nearby.</summary>
public sealed class PlayerListData
{
    public int inCharaNo;
    public string inCharaName = "";
    public int inLevel;
    public int inJobNo;
    public bool inLogined;
    /// <summary>
    /// Stays 0 for nearby and blacklisted players, whose conversions set no channel.
    /// </summary>
    public int login_channel;
    public DateTime login_date;

    /// <summary>1 if the character is on auto-play, otherwise 0.</summary>
    public byte autohunt_flag;
    public string message = "";

    /// <summary>Folder of the character's profile picture on the picture server.</summary>
    public string cdn_dir = "";

    /// <summary>Index of the player in the unsorted list.</summary>
    public int default_index;

    /// <summary>
    /// The Convert methods for single players replace null strings with empty ones, so the string
    /// fields here are not null. They leave default_index at 0; only Number sets it.
    /// </summary>
    public static PlayerListData Convert(FriendInfo friend) => new()
    {
        inCharaNo = friend.inCharaNo, inCharaName = friend.inCharaName ?? "", inLevel = friend.inLevel, inJobNo = friend.inJobNo,
        inLogined = friend.inLogined, login_channel = friend.login_channel, login_date = friend.login_date, autohunt_flag = friend.autohunt_flag,
        message = friend.message ?? "", cdn_dir = friend.cdn_dir ?? "",
    };

    public static PlayerListData Convert(NearCharacterInfoResponse.NearCharacterInfo player) => new()
    {
        inCharaNo = player.player_no, inCharaName = player.name ?? "", inLevel = player.level, inJobNo = player.job_no,
        inLogined = player.is_logined, login_date = player.login_date, autohunt_flag = player.autohunt_flag,
        message = player.message ?? "", cdn_dir = player.cdn_dir ?? "",
    };

    public static PlayerListData Convert(GetCharacterProfileRespons.CharacterProfileInfo player) => new()
    {
        inCharaNo = player.character_no, inCharaName = player.character_name ?? "", inLevel = player.level, inJobNo = player.job_no,
        inLogined = player.is_login, login_channel = player.chanel_no, login_date = player.login_date, autohunt_flag = player.autohunt_flag,
        message = player.message ?? "", cdn_dir = player.cdn_dir ?? "",
    };

    /// <summary>
    /// Sets neither message nor cdn_dir, so both stay empty for guild members.
    /// </summary>
    public static PlayerListData Convert(GuildMemberInfo member) => new()
    {
        inCharaNo = member.charactor_no, inCharaName = member.name ?? "", inLevel = member.lv, inJobNo = member.job_no,
        inLogined = member.login_active, login_channel = member.login_channel, login_date = member.login_date, autohunt_flag = member.autohunt_flag,
    };

    /// <summary>
    /// Blacklist entries supply only number, name, level and job. All of them therefore count as
    /// offline with the same default login date, and PlayerSort's LAST_LOGIN order treats them as
    /// equal.
    /// </summary>
    public static PlayerListData Convert(BlackListElement player) =>
        new() { inCharaNo = player.charactor_no, inCharaName = player.name ?? "", inLevel = player.level, inJobNo = player.job_no };

    /// <summary>
    /// The element type selects the single-player Convert for each entry, and Number then stores
    /// the positions. Sort the list only after this call, since the indexes record the order in
    /// which the players arrive here.
    /// </summary>
    public static List<PlayerListData> Convert(IEnumerable<FriendInfo> friends) => Number(friends.Select(Convert));

    public static List<PlayerListData> Convert(IEnumerable<NearCharacterInfoResponse.NearCharacterInfo> players) => Number(players.Select(Convert));

    public static List<PlayerListData> Convert(IEnumerable<BlackListElement> players) => Number(players.Select(Convert));

    /// <summary>Stores each player's index in the unsorted list, so that this order can be restored.</summary>
    static List<PlayerListData> Number(IEnumerable<PlayerListData> rows)
    {
        // Select is lazy and would create new objects on each pass. Making the list first ensures
        // that the indexes are written to the same objects that are returned.
        var list = rows.ToList();
        // Three players get 0, 1 and 2. PlayerSort compares these numbers for ENTRY, which brings
        // back the order of arrival after a sort by name or level.
        for (var i = 0; i < list.Count; i++)
            list[i].default_index = i;
        return list;
    }
}
