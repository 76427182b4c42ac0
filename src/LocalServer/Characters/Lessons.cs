namespace LocalServer;

/// <summary>What characters have learned from the lessons of the game.</summary>
public sealed class Lessons : Feature
{
    /// <summary>Somebody greeted the character.</summary>
    const int FirstTalk = 0;

    public Lessons(Server server) : base(server)
    {
        OnCommand("GetLessons", (session, _) => [.. (session.Player?.Character.Lessons ?? []).Cast<object>()]);
        OnCommand("FinishLesson", (session, args) =>
        {
            if (session.Player is { Character: var character } && args.Int(0) is var lesson && IsLesson(lesson) && character.Lessons.Add(lesson))
                server.Characters.Save(character);
            return null;
        });
        // A lesson that brings things or monsters does not exist, so asking for them is cheating.
        OnPlayer<TutorialSpecialRequest>((player, _) => Answer<TutorialSpecialResponsePacket>(player, ServerApiResult.GAMEAPIRESULT_FAIL));
    }

    bool IsLesson(int no) => no == FirstTalk || Server.Tables.tutorialActionData.Find(no) is not null;
}
