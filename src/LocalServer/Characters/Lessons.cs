namespace LocalServer;

/// <summary>Stores which tutorial lessons each character has completed.</summary>
public sealed class Lessons : Feature
{
    /// <summary>ID of the first lesson, in which an NPC greets the character. It has no row in the tables.</summary>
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
        // Refuses requests for items or monsters that belong to a lesson. No lesson has any, so only a manipulated client sends such a
        // request.
        OnPlayer<TutorialSpecialRequest>((player, _) => Answer<TutorialSpecialResponsePacket>(player, ServerApiResult.GAMEAPIRESULT_FAIL));
    }

    bool IsLesson(int no) => no == FirstTalk || Server.Tables.tutorialActionData.Find(no) is not null;
}
