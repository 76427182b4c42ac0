/*
 * Tests the hair salon: which changes of looks it accepts, what they cost, and how other players
 * come to see them. The constructor gives the character known looks and brings it to the salon,
 * and each test then sends its choice through Ask. Results are checked by the answer and by the
 * character's looks, gold and items. The table-driven test also restarts the server first, so it
 * checks what was saved.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class SalonTests : TownTest
{
    /// <summary>
    /// Braids and Rose are both 7 but are used for different things, a hairstyle and a hair colour.
    /// </summary>
    const int Braids = 7, Rose = 7, Merry = 6, Honey = 2, MansHair = 3, MansFace = 2, Unknown = 99;

    public SalonTests()
    {
        // These looks are the baseline: the table-driven test expects hair 5, colour 8, face 4 and
        // skin 6 wherever nothing was changed.
        Player.Character.Sex = 1;
        Player.Character.Hair = 5;
        Player.Character.HairColor = 8;
        Player.Character.Face = 4;
        Player.Character.SkinColor = 6;
        Visit(NPCType.HairSalon);
    }

    // Each row holds the chosen hairstyle, hair colour, skin colour and face; the player's gold before and after; and the server's answer.
    [Theory]
    [InlineData(Braids, Rose, Honey, Merry, 350, 10, GAMEAPIRESULT_OK)]
    [InlineData(0, Rose, 0, -1, 60, 0, GAMEAPIRESULT_OK)]
    [InlineData(Braids, Rose, 0, -1, 139, 139, GAMEAPIRESULT_TOO_LOW_MONEY)]
    [InlineData(Unknown, 0, 0, -1, 999, 999, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(0, Unknown, 0, -1, 999, 999, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(MansHair, Rose, 0, -1, 999, 999, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(0, 0, 0, MansFace, 999, 999, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(0, 0, 0, -1, 999, 999, GAMEAPIRESULT_INVAILD_PARAMETER)]
    [InlineData(Braids, 0, 0, -1, 999, 999, GAMEAPIRESULT_TOO_LOW_COSTITEM, true)]
    [InlineData(Braids, 0, 0, -1, 999, 999, GAMEAPIRESULT_INVAILD_STATE, false, true)]
    public void HairSalonChangesLooksOnlyIfRequestIsValidAndPaid(int hair, int color, int skin, int face, long money, long moneyThen, ServerApiResult result,
        bool withStone = false, bool isAway = false)
    {
        Player.Character.Money = money;
        // The server crashes before the check, so the starting gold must be saved to be there
        // afterwards.
        Player.Save();
        if (isAway)
            LeaveTown();
        Assert.Equal(result, Ask(hair, color, skin, face, withStone));
        Crash();
        var now = Player.Character;
        var isDone = result == GAMEAPIRESULT_OK;
        Assert.Equal(moneyThen, now.Money);
        // Zero leaves hair, colour or skin as it is, and -1 does so for the face. The first row
        // gives (7, 7, 2, 6) for 340 gold, the second changes only the colour for 60, and a
        // refused request keeps (5, 8, 6, 4) even if part of it was valid.
        Assert.Equal((isDone && hair != 0 ? hair : 5, isDone && color != 0 ? color : 8, isDone && skin != 0 ? skin : 6, isDone && face != -1 ? face : 4),
            (now.Hair, now.HairColor, now.SkinColor, now.Face));
    }

    [Fact]
    public void SpecialHairstyleRequiresQuestAndItems()
    {
        var braids = Server.Tables.hairSalonTypeData.Find(Braids)!;
        braids.clear_quest = 1;
        braids.item_no = Dewdrop;
        braids.item_cnt = 3;
        Give(Dewdrop, 2);
        // Both the quest and one dewdrop are missing here, and the answer names the quest, so the
        // quest is checked first.
        Assert.Equal(GAMEAPIRESULT_NOT_CLEAR_TRIGGER, Ask(Braids));
        Player.Character.DoneQuests[1] = default;
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Ask(Braids));
        Give(Dewdrop, 2);
        Assert.Equal(GAMEAPIRESULT_OK, Ask(Braids));
        // The player was given 2 + 2 dewdrops and the style takes 3, which leaves 1. The refused
        // attempts cost nothing.
        Assert.Equal((1, 1000L - braids.price), (Count(Dewdrop), Player.Character.Money));
    }

    [Fact]
    public void OtherPlayersSeeNewHairstyle()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Linden"), channel: 1);
        var seat = Player.Seat;
        // The other player must see the old look first, so that the disappearance and return
        // awaited below belong to the change of hair.
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == seat);
        Assert.Equal(GAMEAPIRESULT_OK, Ask(Braids));
        other.Wait<MobfieldOutResponse>(gone => gone.seatId == seat);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == seat);
        Assert.Equal(Braids, other.Ask<ChrAvatarResponsePacket>(new ChrInfoRequestPacket(seat), look => look.inSeatNumber == seat).inHair_no);
    }

    ServerApiResult Ask(int hair, int color = 0, int skin = 0, int face = -1, bool withStone = false) =>
        Peer.Ask<HairSalonModifyResponse>(new HairSalonModifyRequest((ushort)hair, (byte)color, (byte)skin, (short)face, withStone)).result;
}
