// Texts about sieges that the TableData enum does not list.
public static partial class StringTable
{
    public static string
        SiegeNoMore = "", AllianceLeavingQuestion = "", AllianceIsLeft = "", FortGuards = "", FortUnowned = "", FortGatesHold = "", FortGatesOpen = "", FortGatesMended = "",
        FortHeld = "", FortLost = "", FortGuardianReturns = "", FortGuardianPrice = "", FortGuardianComes = "", FortWithoutGuardian = "", FortSeenToByOthers = "", FortChestIsEmpty = "";
}
