using System.Globalization;
using ContentTool.Build;

// What it writes is read by machines, whatever the language of this one is.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

if (args is not ["build", var content, var output])
{
    Console.Error.WriteLine("Usage: ContentTool build <content folder> <output folder>");
    return 2;
}
return new ContentBuild(content, output, Console.Out).Run(ContentSteps.All) ? 0 : 1;
