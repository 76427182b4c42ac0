System.Console.WriteLine("ContentTool");
