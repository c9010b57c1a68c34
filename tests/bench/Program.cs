System.Console.WriteLine("nothing here yet");
