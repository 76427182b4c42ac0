/*
 * Tests what happens to characters after deletion, and the forced renaming that follows a
 * restoration or an automatic creation. Delete, Deleted and CallBack wrap the requests for
 * deleting, listing and restoring, and Listed reads the name and rename flag from the character
 * list. A character whose flag is set cannot enter the game until RenameSelf succeeds. The tests
 * therefore try to enter both before and after renaming.
 */
using System.Globalization;
using static ServerApiResult;

namespace LocalServer;

public sealed class RestoringTests : TownTest
{
    const int Kite = 101010103;

    [Fact]
    public void RestoringDeletedCharacterConsumesItem()
    {
        var wren = Peer.Create("Wren");
        Assert.Equal(PacketResult.PACKET_RES_OK, Delete(wren));
        Assert.Equal((wren, "Wren"), Deleted().Select(character => (character.number, character.name)).Single());

        var kites = Give(Kite, 2);
        // Neither a wrong item nor a character that was not deleted is accepted, and the count of
        // 2 below shows that failed attempts use up no kite.
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, CallBack(wren, Give(Tea, 1)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, CallBack(Player.Character.No, kites));
        Assert.Equal(2, Count(Kite));

        Assert.Equal(GAMEAPIRESULT_OK, CallBack(wren, kites));
        Assert.Equal(1, Count(Kite));
        Assert.Empty(Deleted());
        Assert.Equal(("Wren", false), Listed(wren));
    }

    [Fact]
    public void RestoredCharacterWithTakenNameMustRenameBeforeEntering()
    {
        var wren = Peer.Create("Wren");
        Server.Characters.Find(wren)!.LastVisit = Server.Now;
        Delete(wren);
        // Deletion frees the name, so a second Wren can be created. The restored one then comes
        // back as "Wren2" with its rename flag set.
        Peer.Create("Wren");
        Assert.Equal(GAMEAPIRESULT_OK, CallBack(wren, Give(Kite, 1)));
        Assert.Equal(("Wren2", true), Listed(wren));
        Assert.NotEqual((int)GAMEAPIRESULT_OK, Enter().inResult);

        // "Wren" still belongs to the living character, so it is refused and the flag stays set.
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Rename("Wren"));
        Assert.Equal(GAMEAPIRESULT_OK, Rename("Robin"));
        Assert.Equal(("Robin", false), Listed(wren));
        // The successful rename cleared the flag, and without it even an unused name is refused.
        Assert.Equal(GAMEAPIRESULT_FAIL, Rename("Finch"));
        Assert.Equal((int)GAMEAPIRESULT_OK, Enter().inResult);

        MobfieldInResponse Enter() => Peer.Ask<MobfieldInResponse>(new MobfieldInRequest(true, isLogin: true, 1, wren, 0));
        // The command answers with the result code as text, which is parsed and cast back to the
        // enum.
        ServerApiResult Rename(string name) => (ServerApiResult)int.Parse(Peer.Ask("RenameSelf", wren, name), CultureInfo.InvariantCulture);
    }

    [Fact]
    public void AutomaticallyCreatedCharacterMustBeNamedAtSecondLogin()
    {
        using var newcomer = Peer.SignedIn(running);
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Begin().inResult);
        // Changes the loaded table of the running server. Before this, the same request with an
        // empty name was refused.
        Server.Tables.constData.FindList("EnableAutoCreateFirstChara")[0].value[0] = "true";
        var no = Begin().characterNo;
        // The setting is still on, but the account now has a character, so an empty name is
        // refused again.
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Begin().inResult);
        Assert.Equal((int)GAMEAPIRESULT_OK, newcomer.Enter(no).inResult);

        // The first visit was allowed without a name. Signing in again with the same account is
        // what makes naming compulsory.
        using var again = Peer.SignedIn(running, newcomer.Account);
        Assert.NotEqual((int)GAMEAPIRESULT_OK, again.Enter(no).inResult);
        Assert.Equal((int)GAMEAPIRESULT_OK, int.Parse(again.Ask("RenameSelf", no, "Thistle"), CultureInfo.InvariantCulture));
        Assert.Equal((int)GAMEAPIRESULT_OK, again.Enter(no).inResult);

        ChrAddResponsePacket Begin() => newcomer.Ask<ChrAddResponsePacket>(new ChrAddRequestPacket("", 1, 5, 3, 4, 1, 5, 0));
    }

    // Players can delete only a limited number of characters a day, because each new character gets gifts that stay with the account.
    [Fact]
    public void CharacterDeletionsAreLimitedPerDay()
    {
        foreach (var name in (string[])["Wren", "Robin", "Finch"])
            Assert.Equal(PacketResult.PACKET_RES_OK, Delete(Peer.Create(name)));
        var thistle = Peer.Create("Thistle");
        Assert.Equal(PacketResult.PACKET_RES_NG, Delete(thistle));
        // Three deletions used up the day's limit. The same request succeeds a day later, so
        // nothing about Thistle itself was in the way.
        running.Now = running.Now.AddDays(1);
        Assert.Equal(PacketResult.PACKET_RES_OK, Delete(thistle));
    }

    (string? name, bool needsName) Listed(int no)
    {
        // Single throws unless the character is listed exactly once, so this also checks that it
        // is in the list.
        var character = Peer.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!.Single(character => character.inCharaNo == no);
        return (character.inCharaName, character.need_rename);
    }

    PacketResult Delete(int no) => Peer.Ask<CharaDelResponse>(new CharaDelRequest(no)).result;
    DeleteChrListResponse.DeleteCharacterInfo[] Deleted() => Peer.Ask<DeleteChrListResponse>(new DeleteChrListRequest()).characterInfo!;
    ServerApiResult CallBack(int no, long item) => Peer.Ask<DeleteChrResurrectionResponse>(new DeleteChrResurrectionRequest(no, item)).result;
}
