using System.Globalization;
using ContentTool.Build;

// Uses a fixed culture, because numbers and dates in the written files must not depend on this machine's language.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// With an invalid language, such as LANG=UTF-8, .NET would crash while it looks for its own messages.
CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

if (args is not ["build", var content, var output])
{
    Console.Error.WriteLine("Usage: ContentTool build <content folder> <output folder>");
    return 2;
}
try
{
    return new ContentBuild(content, output, Console.Out).Run(ContentSteps.All) ? 0 : 1;
}
// Steps that run on several cores wrap their errors.
catch (Exception e) when ((e is AggregateException ? e.InnerException : e) is (IOException or UnauthorizedAccessException) and var reason)
{
    Console.Error.WriteLine(reason.Message);
    // This advice would not help if a file of the content is missing.
    if (reason is not (FileNotFoundException or DirectoryNotFoundException))
        Console.Error.WriteLine("Make room on the disk, or allow writing there. The next build continues where this one has stopped.");
    return 1;
}
