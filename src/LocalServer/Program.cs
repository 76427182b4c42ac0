System.Console.WriteLine("LocalServer");
