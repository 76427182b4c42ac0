// Texts about "While you sleep" runs that the TableData enum does not list.
public static partial class StringTable
{
    public static string BackFromBelow = "", WhatHeBrought = "", NoRunToday = "";
}
