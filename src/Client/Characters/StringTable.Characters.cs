public static partial class StringTable
{
    public static string
        TakePointsBack = "", OfferedNames = "", OneSkillGoesOn = "", SkillComesAlong = "", NoSkillComesAlong = "", JobAllTheSame = "",
        SkillIsKept = "", SkillRests = "", SkillsAreForgotten = "", LearningUsesUp = "", LearnedAgain = "";

    /// <summary>Warnings before a character is deleted: its guild loses a member, or ends with it.</summary>
    public static string DeletionLeavesGuild = "", DeletionEndsGuild = "";
}
