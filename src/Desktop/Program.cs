if (args is ["serve", .. var options]) return await Server.ServerProgram.RunAsync(options);

Console.WriteLine("zorvik");
return 0;
