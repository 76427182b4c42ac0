System.Console.WriteLine("Morvik");
