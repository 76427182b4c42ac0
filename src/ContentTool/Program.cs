using ContentTool.Build;

if (args is not ["build", var content, var output])
{
    Console.Error.WriteLine("Usage: ContentTool build <content folder> <output folder>");
    return 2;
}
return new ContentBuild(content, output, Console.Out).Run(ContentSteps.All) ? 0 : 1;
