public static partial class StringTable
{
    public static string
        TakePointsBack = "", OfferedNames = "", OneSkillGoesOn = "", SkillComesAlong = "", NoSkillComesAlong = "", JobAllTheSame = "",
        SkillIsKept = "", SkillRests = "", SkillsAreForgotten = "", LearningUsesUp = "", LearnedAgain = "";

    /// <summary>What becomes of the guild of somebody who is deleted.</summary>
    public static string DeletionLeavesGuild = "", DeletionEndsGuild = "";
}
