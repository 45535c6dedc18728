using Grimhold.GameServer;
using Grimhold.Serve;

try
{
    if (args is ["--help" or "-h"])
    {
        Console.WriteLine(ServeOptions.Help);
        return 0;
    }

    var options = ServeOptions.Read(args);
    var settings = new ServerSettings
    {
        Folder = options.Folder,
        ServerKey = options.ServerKey,
        UpdateAction = options.UpdateAction,
        AllowsBotUploads = options.AllowsBotUploads,
    };

    // The database is opened now, so that a folder that cannot be written stops the start and not every request.
    using var server = new Server(settings, TimeProvider.System);
    server.Transact(_ => true);
    await new SocketHost(server).Run(options);
    return 0;
}
catch (Exception error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
