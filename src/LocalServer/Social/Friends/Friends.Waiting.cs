using static ServerApiResult;

namespace LocalServer;

// Requests, answers and messages that wait until a character comes back.
public partial class Friends
{
    const int MostNotes = 100;

    void Greet(Player player)
    {
        var character = player.Character;
        if (player.IsBeginning)
            character.FriendQuestions.ForEach(question => question.IsTold = false);
        Prompt(character);
        if (character is { FriendAnswers.Count: 0, FriendNotes.Count: 0 })
            return;
        foreach (var (other, isYes) in character.FriendAnswers)
        {
            // The friendship may have ended again since the answer.
            if (Server.Characters.Find(other) is not null && (!isYes || character.Friends.Contains(other)))
                Tell(character, other, GAMEAPIRESULT_OK, isYes);
        }
        foreach (var note in character.FriendNotes)
            Deliver(note, character);
        character.FriendAnswers.Clear();
        character.FriendNotes.Clear();
        Server.Characters.Save(character);
    }

    /// <summary>Sends requests that the client has not seen yet. Between two fields it cannot receive them.</summary>
    void Prompt(Character character)
    {
        if (Listening(character) is not { } player)
            return;
        foreach (var question in character.FriendQuestions.Where(question => !question.IsTold))
        {
            if (Server.Characters.Find(question.From) is not { } asker)
                continue;
            question.IsTold = true;
            player.Session.Send(new FriendPromptRespons { charactor_no = asker.No, charactor_name = asker.Name, message = question.Message });
        }
    }

    /// <summary>Tells the answer to a friend request, now or when the asking player comes back.</summary>
    void Report(Character asker, int asked, bool isYes, ServerApiResult result = GAMEAPIRESULT_OK)
    {
        if (Listening(asker) is not null)
        {
            Tell(asker, asked, result, isYes);
            return;
        }
        asker.FriendAnswers[asked] = isYes;
        Server.Characters.Save(asker);
    }

    /// <summary>
    /// The player of a character whose client can receive news now. News for players between two fields would be lost if they do not
    /// arrive.
    /// </summary>
    Player? Listening(Character character) => Server.World.Find(character.No) is { IsReady: true } player ? player : null;

    /// <summary>Delivers a message now, or when the player comes back. Messages from blocked characters are dropped.</summary>
    public void Write(Character from, Character to, string message)
    {
        var note = new FriendNote { From = from.No, Message = message };
        if (to.BlackList.Contains(from.No) || Deliver(note, to))
            return;
        if (to.FriendNotes.Count >= MostNotes)
            to.FriendNotes.RemoveAt(0);
        to.FriendNotes.Add(note);
        Server.Characters.Save(to);
    }

    bool Deliver(FriendNote note, Character to) =>
        Server.Characters.Find(note.From) is not { } from || Listening(to) is not null && Server.Presence.Notify(to.No, "notify_friend_message", from.No, from.Name, note.Message);
}
