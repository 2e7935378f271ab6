Console.WriteLine("nothing to draw yet");
