public static partial class StringTable
{
    public static string
        TakePointsBack = "", OfferedNames = "", OneSkillGoesOn = "", SkillComesAlong = "", NoSkillComesAlong = "", JobAllTheSame = "",
        PathIsForGood = "", SkillIsKept = "", SkillRests = "", SkillsAreForgotten = "", LearningUsesUp = "", LearnedAgain = "";

    /// <summary>Warnings before a character is deleted: that it leaves its guild, or that its guild is dissolved.</summary>
    public static string DeletionLeavesGuild = "", DeletionEndsGuild = "";
}
