using System.Text.Json;
using SkiaSharp;

namespace LocalServer;

public sealed class ProfileTests : TwoPlayersTest
{
    [Fact]
    public void OnlyOwnerCanUploadValidProfilePicture()
    {
        var picture = Convert.ToBase64String(Picture.Write(new Texture(200, 150)));
        Assert.False(Upload(suli, rowanNo, picture));
        Assert.False(Upload(rowan, rowanNo, picture, "../world.db"));
        Assert.False(Upload(rowan, rowanNo, picture[..40]));
        Assert.False(Upload(rowan, rowanNo, Convert.ToBase64String(new SKBitmap(9, 9).Encode(SKEncodedImageFormat.Jpeg, 100).ToArray())));
        Assert.False(Upload(rowan, rowanNo, Convert.ToBase64String(Picture.Write(new Texture(500, 500)))));
        Assert.Equal("", Folder());

        Assert.True(Upload(rowan, rowanNo, picture));
        var first = Folder();
        Assert.Equal(128, Picture.Read(running.Fetch($"pictures/{first}/profile.png"))!.Width);
        Assert.True(Upload(rowan, rowanNo, picture));
        Assert.NotEqual(first, Folder());
        Assert.Equal(404, running.Ask($"pictures/{first}/profile.png").status);

        rowan.Ask<CharacterProfileImageCancelUploadedRespons>(new CharacterProfileImageCancelUploadedRequest());
        Assert.Equal("", Folder());

        string Folder() => suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(rowanNo)).info.cdn_dir!;
    }

    [Fact]
    public void HiddenCombatPowerStaysHiddenWhileOffline()
    {
        rowan.Ask<InspectionDisplayResponsePacket>(new InspectionDisplayRequestPacket(false));
        rowan.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        var seen = suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(rowanNo)).info;
        Assert.Equal(("Rowan", false, false, 0, 0f), (seen.character_name, seen.is_login, seen.release_enabled, seen.inspection_index, seen.equipRank));
    }

    [Fact]
    public void BlockListAcceptsOnlyOtherExistingPlayersUpToLimit()
    {
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Block(rowanNo));
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Block(999));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Block(suliNo));
        var character = Server.Characters.Find(rowanNo)!;
        for (var n = 0; character.BlackList.Count < 50; n++)
        {
            var other = new Character { Name = $"Other{n}" };
            Server.Characters.Add(other);
            character.BlackList.Add(other.No);
        }
        var last = new Character { Name = "Last" };
        Server.Characters.Add(last);
        Assert.NotEqual(ServerApiResult.GAMEAPIRESULT_OK, Block(last.No));
        Server.Characters.Delete(Server.Characters.Find(suliNo)!);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Block(last.No));

        ServerApiResult Block(int no) => rowan.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(no, true)).result;
    }

    [Fact]
    public void ReportsContainNoCommandsForTerminalOfHost()
    {
        rowan.Ask<BlackReportResponsePacket>(new BlackReportRequest(suliNo, "He\nstole\e]52;c;QQ==\a.", "\u009b2JMine!", 0));
        Assert.Equal("He\nstole?]52;c;QQ==?.|?2JMine!", Server.Database.Find<string>("SELECT comment || '|' || line FROM reports"));
    }

    bool Upload(Peer peer, int character, string picture, string name = "profile.png")
    {
        var (status, text) = running.Ask("ImageUpload/post/", ("dravono_id", peer.Account.id), ("dravono_token", peer.Account.token),
            ("character_no", $"{character}"), ("image_name", name), ("attachment", picture));
        Assert.Equal(200, status);
        return JsonDocument.Parse(text).RootElement.GetProperty("result").GetBoolean();
    }
}
