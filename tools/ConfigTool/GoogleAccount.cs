/*
 * Turns the key file of a service account into credentials for Google requests. SignIn wraps them
 * in the settings that Google's service classes take, and CreateClient builds on SignIn to give a
 * plain HTTP client for requests made by hand.
 */
using Google.Apis.Auth.OAuth2;
using Google.Apis.Http;
using Google.Apis.Services;
using IHttpClientFactory = Google.Apis.Http.IHttpClientFactory;

namespace Grimhold.ConfigTool;

/// <summary>The service account with which spreadsheets and buckets are used.</summary>
/// <param name="network">Carries all requests, those for tokens too.</param>
public sealed class GoogleAccount(string keyFile, IHttpClientFactory network)
{
    private const string ApplicationName = "zentar";

    public BaseClientService.Initializer SignIn(string scope)
    {
        try
        {
            var credential = CredentialFactory.FromFile<ServiceAccountCredential>(keyFile).ToGoogleCredential()
                .CreateScoped(scope).CreateWithHttpClientFactory(network);
            return new()
            {
                HttpClientInitializer = credential,
                HttpClientFactory = network,
                ApplicationName = ApplicationName,
            };
        }
        catch (Exception error)
        {
            // A key file that is missing or malformed thus reaches callers as one kind of
            // exception, with the cause kept inside.
            throw new InvalidDataException($"authentication error {error.Message}", error);
        }
    }

    public HttpClient CreateClient(string scope)
    {
        var client = new CreateHttpClientArgs { ApplicationName = ApplicationName };
        // The initializer adds the access token to the requests that this client sends.
        client.Initializers.Add(SignIn(scope).HttpClientInitializer);
        return network.CreateHttpClient(client);
    }
}
