Console.WriteLine("zorvik");
