// Texts about sieges that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    public static string
        SiegeNoMore = "", AllianceLeavingQuestion = "", AllianceIsLeft = "", FortGuards = "", FortUnowned = "", FortGatesHold = "", FortGatesOpen = "", FortGatesMended = "",
        FortHeld = "", FortLost = "", FortGuardianReturns = "", FortGuardianPrice = "", FortGuardianComes = "", FortWithoutGuardian = "", FortSeenToByOthers = "", FortChestIsEmpty = "",
        AllianceHasToWait = "";
}
