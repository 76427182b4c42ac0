// Texts about "While you sleep" runs. Their IDs are not in the TableData enum.
public static partial class StringTable
{
    public static string BackFromBelow = "", WhatHeBrought = "", NoRunToday = "";
}
