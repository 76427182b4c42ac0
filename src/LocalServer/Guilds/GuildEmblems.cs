/*
 * Carries a guild's emblem from upload to use in two steps. A web request checks a picture and
 * parks it in memory under guild number and file name; a later game request takes both parked
 * pictures out and passes them to ChangeEmblem. That method replaces the picture folder, saves the
 * guild and renews each member. Cancelling runs the same method without pictures, so the folder is
 * replaced with nothing new in it.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Emblems of guilds: a large picture, and a small one shown above the members' heads. Both are uploaded by web request, and are used once
/// the master confirms them.
/// </summary>
public sealed class GuildEmblems : Feature
{
    const string Emblem = "guild_icon.png", SmallEmblem = "guild_overhead_icon.png";
    const int Side = 128, SmallSide = 32;

    readonly Guilds _guilds;
    /// <summary>
    /// Held in memory only, so a restart drops unconfirmed uploads. Uploading the same name again
    /// for a guild overwrites the earlier picture.
    /// </summary>
    readonly Dictionary<(long guild, string name), byte[]> _sentEmblems = [];

    public GuildEmblems(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnAccountWeb("ImageUpload/post_at_guild", (account, form) => WebAnswer.Json(new { result = TakeEmblem(account, form) }));
        OnPlayer<GuildImageUploadedRequest>((player, _) => Answer<GuildImageUploadedRespons>(player, ShowEmblem(player.Character)));
        OnPlayer<GuildImageCancelUploadedRequest>((player, _) => Answer<GuildImageCancelUploadedRespons>(player,
            _guilds.RuledBy(player.Character) is { } guild ? ChangeEmblem(guild) : GAMEAPIRESULT_PARTY_PERMISSION_ERROR));
        // An unknown guild number still gets GAMEAPIRESULT_OK, but with a null path.
        OnPlayer<GuildCdnPathRequest>((player, request) => player.Session.Send(new GuildCdnPathRespons
        {
            result = GAMEAPIRESULT_OK, guild_no = request.guild_no, path = _guilds.Find(request.guild_no)?.PictureFolder,
        }));
        _guilds.Ending += guild => Server.Get<Pictures>().Replace(guild.PictureFolder);
    }

    bool TakeEmblem(Account account, WebRequest form)
    {
        // The character must belong to the uploading account. The file name must be one of the two
        // constants, and it selects the side length passed on: 128 for the large emblem, 32 for
        // the small one.
        if (!int.TryParse(form["character_no"], out var no) || Server.Characters.Find(account, no) is not { } master || _guilds.RuledBy(master) is not { } guild
            || form["image_name"] is not { } name || name is not (Emblem or SmallEmblem)
            || Pictures.Read(form["attachment"], name == Emblem ? Side : SmallSide) is not { } picture)
            return false;
        _sentEmblems[(guild.No, name)] = picture;
        return true;
    }

    ServerApiResult ShowEmblem(Character master)
    {
        if (_guilds.RuledBy(master) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // Removing the pictures means that an upload can be confirmed only once; repeating the
        // request without new uploads gives GAMEAPIRESULT_INVAILD_STATE.
        return _sentEmblems.Remove((guild.No, Emblem), out var large) && _sentEmblems.Remove((guild.No, SmallEmblem), out var small)
            ? ChangeEmblem(guild, (Emblem, large), (SmallEmblem, small)) : GAMEAPIRESULT_INVAILD_STATE;
    }

    ServerApiResult ChangeEmblem(Guild guild, params (string, byte[])[] pictures)
    {
        // Each change makes the clients of all members send several requests.
        if (pictures.Length == 0 && guild.PictureFolder.Length == 0)
            return GAMEAPIRESULT_OK;
        Server.Database.Transact(() =>
        {
            // Has to precede Save, which stores the new folder name with the guild.
            guild.PictureFolder = Server.Get<Pictures>().Replace(guild.PictureFolder, pictures);
            _guilds.Save(guild);
        });
        foreach (var member in guild.Members)
            _guilds.Renew(member.No);
        return GAMEAPIRESULT_OK;
    }
}
