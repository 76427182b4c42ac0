/*
 * Checks whispers between the player and a guest, who talks to the server by packets. The
 * constructor brings the player into the field before the test starts. The test then goes through
 * three stages that build on each other: an answered whisper, a whisper to a friend who has left,
 * and one that arrives while the player changes fields. BeginWhisper opens the chat window and
 * Send writes into the open dialog, so a whisper needs both in this order.
 */
using GELM;

/// <summary>Players talk to each other, near by and from afar.</summary>
public sealed class ChatJourneyTests : FieldJourney
{
    public ChatJourneyTests() => EnterField();

    static bool Hears(string line) => GameSystem.inst.chatDatas.allLogDatas.Any(said => said.message == line);

    [Fact]
    public void AWhisperArrivesAndIsAnswered()
    {
        var suli = Invite("Suli");
        // The player picks the receiver from the friend list, so the two must be friends before
        // the dialog opens.
        Befriend(suli);
        suli.Whisper("Psst!", Own.playerNo);
        Until(() => Hears("Psst!"), "a whisper", seconds: 5);

        // The chat type is set before the window opens, because the dialog for whispers is
        // expected to come up.
        GameSystem.inst.chatDatas.SetRemarkType(ChatType.WHIS);
        var dialog = BeginWhisper();
        Click(dialog.friendButton);
        Click(Dialog<PlayerSelectWindow>().Object.FindDeep("okButton")!.Get<Button>()!);
        Send("What is it?");
        Assert.Equal(ChatType.WHIS, suli.Wait<ChatResponsePacket>(line => line.inMessage == "What is it?").inChatType);

        // The friend is remembered. Meanwhile he has gone.
        suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        BeginWhisper();
        Send("Where are you?");
        Until(() => Scenes.FindComponents<Text>().Exists(text => text.Value == "Suli is not here right now."), "the truth", seconds: 5);
        // A whisper that reached nobody must not stand in the player's own log as if it had been
        // said.
        Assert.False(Hears("Where are you?"));

        // What is said to somebody on his way reaches him where he goes.
        suli.ComeBack();
        Travel.Send(OnServer!, Places.At(Server, Server.Tables.fieldPortalData.FindFieldIDList(OnServer!.Field.No)[0].to_field_no, 0));
        // The whisper has to be sent in the gap between two fields, while the server has no player
        // there.
        Until(() => OnServer is null, "farewell");
        suli.Whisper("Wait for me!", Own.playerNo);
        Until(() => IsPlaying && Hears("Wait for me!"), "a late whisper");
        // The whisper must arrive once, and not both on the way and again after the arrival.
        Assert.Single(GameSystem.inst.chatDatas.allLogDatas, said => said.message == "Wait for me!");
    }

    FriendChatInputDialog BeginWhisper()
    {
        Until(() => IsFree && !GameSystem.inst.remark_window.isBusy, "a free moment", seconds: 5);
        GameSystem.inst.remark_window.OpenWindow();
        return Dialog<FriendChatInputDialog>();
    }

    void Send(string text)
    {
        var dialog = Dialog<FriendChatInputDialog>();
        dialog.Object.FindDeep("inputField")!.Get<InputField>()!.Text = text;
        Click(dialog.yesButton);
    }

    void Befriend(Guest guest)
    {
        // Friendship is stored on both sides. The client's list is cleared, as it knows nothing of
        // a change made directly on the server.
        var (own, other) = (OnServer!.Character, Server.Characters.Find(guest.No)!);
        own.Friends.Add(other.No);
        other.Friends.Add(own.No);
        Server.Characters.Save(own);
        Server.Characters.Save(other);
        GameSystem.inst.friendDatas.ClearFriendList();
    }
}
