using System.Security.Cryptography;
using SkiaSharp;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Stores the pictures that players upload for their characters, and serves them to all clients. Clients cache pictures by address, so each
/// new picture gets a new folder. Pictures from costume contests are in one common folder, but can also be requested with any other folder.
/// </summary>
public sealed class Pictures : Feature
{
    public const string Path = "pictures/";

    /// <summary>Folder of the pictures from costume contests.</summary>
    public const string OfContests = "contest";

    const string OfCharacters = "profile.png";
    const int Side = 128;

    /// <summary>
    /// Beginning of each PNG file in Base64. Clients send no other format, and some take longer to read, or could bring faults of their own.
    /// </summary>
    const string Png = "iVBORw0KGgo";

    /// <summary>
    /// Maximum width and height of an upload in pixels. Clients send small pictures anyway, and decoding a large one would block the server
    /// for a while.
    /// </summary>
    const int LargestSide = 256;

    public Pictures(Server server) : base(server)
    {
        server.Database.Run("CREATE TABLE IF NOT EXISTS pictures (path TEXT PRIMARY KEY, picture BLOB NOT NULL)");
        OnWeb(Path + "*", request => Find(request.Path[Path.Length..]));
        OnAccountWeb("ImageUpload/post", (account, form) => WebAnswer.Json(new { result = Take(account, form) }));
        OnPlayer<WorldTagStringRequest>((player, _) => player.Session.Send(new WorldTagStringRespons { result = GAMEAPIRESULT_OK, tag = "local" }));
        OnPlayer<CharacterProfileImageUploadedRequest>((player, _) => player.Session.Send(new CharacterProfileImageUploadedRespons
        {
            result = player.Character.PictureFolder == "" ? GAMEAPIRESULT_INVAILD_STATE : GAMEAPIRESULT_OK,
        }));
        OnPlayer<CharacterProfileImageCancelUploadedRequest>((player, _) =>
        {
            Change(player.Character, null);
            Answer<CharacterProfileImageCancelUploadedRespons>(player, GAMEAPIRESULT_OK);
        });
        OnPlayer<CharacterProfileCdnPathRequest>((player, request) => player.Session.Send(new CharacterProfileCdnPathRespons
        {
            result = GAMEAPIRESULT_OK,
            character_no = request.character_no,
            cdn_path = server.Characters.Find(request.character_no)?.FolderForClients(),
        }));
    }

    /// <summary>Stores pictures in a new folder and deletes the former ones.</summary>
    /// <returns>Name of the new folder; empty if there are no pictures.</returns>
    public string Replace(string folder, params ReadOnlySpan<(string name, byte[] png)> pictures)
    {
        Server.Database.Run("DELETE FROM pictures WHERE path LIKE $1 || '/%'", folder);
        folder = pictures.IsEmpty ? "" : RandomNumberGenerator.GetHexString(16, lowercase: true);
        foreach (var (name, png) in pictures)
            Server.Database.Run("INSERT INTO pictures (path, picture) VALUES ($1, $2)", $"{folder}/{name}", png);
        return folder;
    }

    /// <summary>Converts an uploaded file to a square picture of the usual size; null if the file is not a valid picture.</summary>
    public static byte[]? Read(string base64, int side = Side)
    {
        var file = new byte[base64.Length];
        if (!base64.StartsWith(Png, StringComparison.Ordinal) || !Convert.TryFromBase64String(base64, file, out var length))
            return null;
        using var codec = SKCodec.Create(new SKMemoryStream(file[..length]));
        if (codec is not { Info: { Width: <= LargestSide, Height: <= LargestSide } })
            return null;
        using var picture = SKBitmap.Decode(codec);
        using var small = picture?.Resize(new SKImageInfo(side, side), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small?.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    WebAnswer Find(string path) => (Stored(path) ?? Stored($"{OfContests}/{path[(path.IndexOf('/') + 1)..]}")) is { } picture
        ? new(200, "image/png", picture)
        : WebAnswer.NotFound;

    byte[]? Stored(string path) => Server.Database.Find<byte[]>("SELECT picture FROM pictures WHERE path = $1", path);

    bool Take(Account account, WebRequest form)
    {
        if (!int.TryParse(form["character_no"], out var no) || Server.Characters.Find(account, no) is not { } character
            || Read(form["attachment"]) is not { } picture)
            return false;
        var name = form["image_name"];
        if (name == OfCharacters)
            Change(character, picture);
        else if (name == Server.Get<Contests>().PictureNameOf(character))
            AddToContest(character, name, picture);
        else
            return false;
        return true;
    }

    void Change(Character character, byte[]? picture) => Server.Database.Transact(() =>
    {
        character.PictureFolder = picture is null ? Replace(character.PictureFolder) : Replace(character.PictureFolder, (OfCharacters, picture));
        Server.Characters.Save(character);
    });

    void AddToContest(Character character, string name, byte[] picture) => Server.Database.Transact(() =>
    {
        Server.Database.Run("INSERT OR REPLACE INTO pictures (path, picture) VALUES ($1, $2)", $"{OfContests}/{name}", picture);
        character.HasContestPicture = true;
        Server.Characters.Save(character);
    });
}
