/*
 * Keeps each character's shortcut sets in a database table, one serialized record per set number.
 * Clients can fetch one set, fetch all of them in order of their numbers, or store one. Store
 * limits what a client may save, and storing a set under a number in use replaces the earlier one.
 */
namespace LocalServer;

/// <summary>Saves the shortcut bars of the characters.</summary>
public sealed class Shortcuts : Feature
{
    const int MostSets = 100;
    /// <summary>
    /// Applies to all pages of one set together, not to each page.
    /// </summary>
    const int MostSlots = 1000;
    const int LongestName = 100;

    public Shortcuts(Server server) : base(server)
    {
        server.Database.Run("""
            CREATE TABLE IF NOT EXISTS shortcuts
                (character INTEGER NOT NULL, no INTEGER NOT NULL, record TEXT NOT NULL, PRIMARY KEY (character, no)) WITHOUT ROWID
            """);
        OnPlayer<ShortcutGroupInfoRequestPacket>((player, request) => player.Session.Send(Find(player.Character, request)));
        OnPlayer<ShortcutGroupUpdateRequestPacket>((player, request) =>
            player.Session.Send(new ShortcutGroupUpdateRsponsePacket { result = Store(player.Character, request.info) }));
        OnPlayer<ShortcutAllGroupInfoRequestPacket>((player, _) => player.Session.Send(new ShortcutAllGroupInfoRsponsePacket
        {
            groupS = [.. server.Database.List("SELECT record FROM shortcuts WHERE character = $1 ORDER BY no",
                row => Record.Read<PacketShortcut.GroupInfo>(row.GetString(0)), player.Character.No)],
        }));
    }

    // If no shortcuts are saved yet, the client creates default ones and saves them.
    ShortcutGroupInfoRsponsePacket Find(Character character, ShortcutGroupInfoRequestPacket request)
    {
        // A request for another character's shortcuts skips the database and fails just like a set
        // that is not saved.
        var record = request.character_no != character.No ? null
            : Server.Database.Find<string>("SELECT record FROM shortcuts WHERE character = $1 AND no = $2", character.No, request.group_set_no);
        return new()
        {
            result = record is not null ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL,
            character_no = request.character_no,
            group_set_no = request.group_set_no,
            info = record is not null ? Record.Read<PacketShortcut.GroupInfo>(record) : default,
        };
    }

    // A page without slots counts as one slot, because thousands of empty pages would slow down the server as well.
    ServerApiResult Store(Character character, PacketShortcut.GroupInfo set)
    {
        // Set numbers run from 1 to 100. Pages with 10, 0 and 5 slots count as 16. A missing name
        // or page list passes, because comparing null with a limit gives false.
        if (set.group_set_no is < 1 or > MostSets || set.group_set_name?.Length > LongestName
            || set.pageS?.Sum(page => Math.Max(page.dataS?.Length ?? 0, 1)) > MostSlots)
            return ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER;
        // The primary key of character and set number is what makes this overwrite an existing set
        // instead of adding a second row.
        Server.Database.Run("INSERT OR REPLACE INTO shortcuts VALUES ($1, $2, $3)", character.No, set.group_set_no, Record.Write(set));
        return ServerApiResult.GAMEAPIRESULT_OK;
    }
}
