Console.WriteLine("Grimhold");
